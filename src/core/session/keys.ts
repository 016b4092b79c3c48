/** The name of a value that belongs to the employer who has kept it: `employerStorage` takes it, `storage` doesn't. */
export interface EmployerKey {
  readonly employers: string;
}

const ofEmployer = (name: string): EmployerKey => ({ employers: name });

/**
 * Under which names the app keeps things on the phone, in the plain and in the secure store. A plain name belongs
 * to the phone, or is emptied by the logout.
 */
export const storageKeys = {
  LOGIN_DATA: 'login_data',
  USER_DATA: 'user_data',
  UPI_DATA: 'upi_data',
  ACCESS_TOKEN: 'access_token',
  NOTIFICATION_TOKEN: 'notification_token',
  NOTIFICATION_DATA: 'notification_data',
  IS_ZENDESK_IDENTITY_SET: 'isZendeskIdentitySet',
  LAST_CONFIG_SYNC_TIME: 'lastConfigSyncTime',
  ARE_JSON_CHANGED: 'are_json_changed_1',
  RECHARGE_POPUP_LAST_SEEN_DATE: 'RechargePopUpLastSeenDate',
  IS_TOOLTIP_SHOWN: 'is_tool_tip_shown',
  HIDE_RESCHEDULE_MODAL: 'hide_reschedule_modal',
  IS_RATED: 'is_rated',
  EMPLOYER_CONFIG_DATA: 'employer_config_data',
  MWEB_CHECKOUT_REDIRECTION_PGDATA: 'MWEB_CHECKOUT_REDIRECTION_PGDATA',
  /** The phone's owner has come to hire. */
  ONBOARDING_COMPLETED: 'onboarding-completed',
  IS_PRE_LOGIN_PAGE_SHOW: 'pre_login_page_show',
  IS_LANGUAGE_SELECTED: 'is_language_selected',
  SELECTED_LANGUAGE: 'selected_language',
  NOTIF_REF: 'notif_ref',
  REF_CODE: 'ref_code',
  CITY_LIST: 'cityList',
  LOCALITY_LIST: 'LocalityList',
  JOB_TITLE_LIST: 'jobTitleList',
  JOB_SPECIFIC_QUESTION: 'job_Specific_question',
  PREFILLED_JSON: 'prefilled_config',
  SECTOR_SKILL: 'sector_skill',
  IS_FEEDBACK_RATING_SHOWN: 'is_feedback_rating_shown',
  IS_NEW_USER: 'is_new_user',
  IS_CHAT_TOOLTIP_SHOWN: 'is_chat_tooltip_shown',
  IS_VC_VIDEO_SHOWN: 'is_vc_video_shown',
  VIEW_CANDIDATE_POPUP: 'VIEW_CANDIDATE_POPUP',
  PACKAGELIST_ITEM: 'packagelist_item',
  JP_DRAFT: ofEmployer('jp_draft'),
  CHOOSE_PLAN_DRAFT: ofEmployer('CHOOSE_PLAN_DRAFT'),
  REFETCH_JOBPOST_HOME: 'REFETCH_JOBPOST_HOME',
} as const;
