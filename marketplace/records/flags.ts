import { SUPPORT } from './supportDesk';

/** The feature flags by name. Some have a value besides being on or off. */
export const flags: Record<string, { enabled: boolean; value?: object }> = {
  candidate_card_iteration: { enabled: true },
  new_plan_structure: { enabled: true },
  new_pricing_ui_qv: { enabled: true },
  employer_data_collect_qv: { enabled: true },
  skills_compulsory: {
    enabled: true,
    value: { non_compulsory_skills_industries: ['maid'], work_experience: { min: 0, max: 6 } },
  },
  role_category_collection: { enabled: true },
  job_description_clearance: { enabled: true, value: { job_sectors: [], job_titles: [] } },
  corporate_upgrade_renewal: { enabled: false },
  categroy_role_combined: { enabled: false },
  top_up_enabled: { enabled: true },
  support_contact_number: { enabled: true, value: { mobile_app: SUPPORT.phone } },
  sentry_config_qv: { enabled: true, value: { sampleRate: 0.2 } },
  codepush_increase_retry_frequency: { enabled: false },
  codepush_update_with_dialogue_box: { enabled: false },
  custom_codepush_sync: { enabled: true },
};
