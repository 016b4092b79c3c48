import { displayNameOf } from './cities';

/** An unfinished job post, with the fields as the job form saves them. */
export interface Draft {
  id: number;
  employerId: number;
  data: { jobTitle?: string; companyName?: string; location?: string; city?: string; [field: string]: unknown };
}

const rainbow = { companyName: 'Rainbow Interiors', contactPersonName: 'Joseph Dsouza', city: 'mumbai' };

export const seedDrafts = (): Draft[] => [
  { id: 501, employerId: 4211, data: { jobTitle: 'Cook', companyName: 'Blue River Foods', city: 'mumbai' } },
  {
    id: 502,
    employerId: 4218,
    data: {
      ...rainbow,
      jobTitle: 'Tailor',
      jobIndustry: 'tailor',
      location: 'Dadar',
      minSalary: '13000',
      maxSalary: '18000',
    },
  },
  { id: 503, employerId: 4218, data: { ...rainbow, jobTitle: 'Electrician', jobIndustry: 'technician' } },
];

/** A draft as an item of the dashboard's job list. */
export const draftItemOf = ({ id, data }: Draft) => ({
  id,
  job_title: data.jobTitle,
  company_name: data.companyName ?? '',
  location: data.location ?? '',
  city: displayNameOf(data.city ?? ''),
  job_card: { type: 'draft', cta: { primary: { on_click: 'edit_draft' } } },
});
