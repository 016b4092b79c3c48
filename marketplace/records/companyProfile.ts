/*
 * Builds an employer's company profile, either blank or filled with sample values, and scores how
 * complete one is. The sample spreads the blank profile first and then overrides some fields, so
 * both have the same shape. The score depends only on which fields are non-empty.
 */
import type { Employer } from './employers';

export const emptyProfile = (employer: Employer) => ({
  company_name: employer.companyName,
  company_description: '',
  profile_pic_path: '',
  established_year: '',
  no_of_employees: '',
  industry_type: '',
  gst_no: '',
  location_latitude: '',
  location_longitude: '',
  location_address: employer.address,
  media: [] as { id: number; url: string }[],
  perks: [{ id: employer.userId, perk: '', job_titles: [] }],
});

/**
 * Derived from the blank profile, so a field added there becomes part of the type without a second
 * edit.
 */
export type CompanyProfile = ReturnType<typeof emptyProfile>;

/** A sample profile that lacks only the pictures and the GST number. */
export const sampleProfile = (employer: Employer): CompanyProfile => ({
  ...emptyProfile(employer),
  company_description:
    'We cook and deliver lunch to offices between Andheri and Bandra: fresh food, fair hours and a team that has worked together since 2015. New colleagues learn on the job.',
  established_year: '2015',
  no_of_employees: '11 - 50',
  industry_type: 'Food',
  location_latitude: '19.1364',
  location_longitude: '72.8296',
  location_address: 'Link Road Plaza\n12 Link Road, Andheri West, Mumbai, Maharashtra 400053, India',
  perks: [{ id: employer.userId, perk: 'paid_leaves|lunch_dinner|Uniform', job_titles: [] }],
});

/** How complete the profile is, in percent. */
export function progressOf({ profile }: Employer): number {
  // An employer without a profile gets the same base score as one whose profile is still blank.
  if (!profile) return 30;
  const { company_description, profile_pic_path, industry_type, gst_no, location_latitude, media, perks } = profile;
  // The length stands in for `media` because an empty array is truthy and would count as filled
  // in.
  const parts = [
    company_description,
    profile_pic_path,
    industry_type,
    gst_no,
    location_latitude,
    media.length,
    perks[0]?.perk,
  ];
  // Seven filled parts reach 100. The sample profile fills four of them (description, industry,
  // latitude and perks), which gives 70.
  return 30 + 10 * parts.filter(Boolean).length;
}
