/*
 * Gives tests a signed-in user and a completely filled form.
 */
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import type { FormController } from './FormController';

/**
 * The token is derived from the id, so different users also get different tokens.
 */
export const signIn = (userId = 4211): void =>
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId, token: { access_token: `tok-${userId}` } });

const jobPost = {
  job_title: 'Cook',
  industry: 'cook',
  city: 'pune',
  location: 'Kothrud',
  min_salary: '15000',
  max_salary: '20000',
  no_of_openings: '2',
  qualification: 'tenth',
  experience: '1_2_years',
  gender: 'both',
  english_score: '1',
  job_description: 'Cooks lunch and dinner',
  company_name: 'Blue River Foods',
  contact_person: 'Asha Patil',
  email: 'asha@blueriver.in',
  phone_no: '9876543210',
  address: '12 Karve Road, Pune',
  max_distance_allowed_in_km: '10',
  employer_availability: 'everyday',
};

/** Fills in a complete job post and opens the last step. */
export function fillIn(form: FormController, more: Partial<FormController['formInputJson']> = {}): void {
  // `more` comes last, so a test can override single fields. The record is changed in place, and
  // has to be filled before the form moves to position 3.
  Object.assign(form.formInputJson, jobPost, more);
  form.selectDeselectAdditionalCharges(1);
  form.togglePosition(3);
}
