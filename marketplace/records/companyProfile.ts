import type { Employer } from './employers';

export const emptyProfile = (employer: Employer) => ({
  company_name: employer.companyName,
  company_description: '',
  profile_pic_path: '',
  established_year: '2015',
  no_of_employees: '11 - 50',
  industry_type: '',
  gst_no: '',
  location_latitude: '',
  location_longitude: '',
  location_address: employer.address,
  media: [] as { id: number; url: string }[],
  perks: [{ id: employer.userId, perk: '', job_titles: [] }],
});

export type CompanyProfile = ReturnType<typeof emptyProfile>;
