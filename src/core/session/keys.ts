/** The name of a value that belongs to the employer who has kept it: `employerStorage` takes it, `storage` doesn't. */
export interface EmployerKey {
  readonly employers: string;
  /** The phone adds to it by itself: what comes while nobody is signed in is for who was last, or comes first. */
  readonly fillsByItself?: boolean;
}

const ofEmployer = (name: string, more?: Partial<EmployerKey>): EmployerKey => ({ employers: name, ...more });

/** In the secure store; the logout removes them. */
const secureKeys = {
  LOGIN_DATA: 'login_data',
  USER_DATA: 'user_data',
  UPI_DATA: 'upi_data',
  /** In the plain store, too, where the logout empties it. */
  ACCESS_TOKEN: 'access_token',
};

/** The signed-in employer's, in the plain store. The logout empties them all. */
export const keysUntilLogout = {
  NOTIFICATION_TOKEN: 'notification_token',
  NOTIFICATION_DATA: 'notification_data',
  IS_ZENDESK_IDENTITY_SET: 'isZendeskIdentitySet',
  RECHARGE_POPUP_LAST_SEEN_DATE: 'RechargePopUpLastSeenDate',
  IS_TOOLTIP_SHOWN: 'is_tool_tip_shown',
  HIDE_RESCHEDULE_MODAL: 'hide_reschedule_modal',
  IS_RATED: 'is_rated',
  EMPLOYER_CONFIG_DATA: 'employer_config_data',
  /** When the tables of the job-post form were loaded: the next employer begins with new ones. */
  LAST_CONFIG_SYNC_TIME: 'lastConfigSyncTime',
  ARE_JSON_CHANGED: 'are_json_changed_1',
};

/** An employer's, who finds them again after a logout. */
export const employerKeys = {
  /** The one unfinished job post that an earlier version has kept. */
  JP_DRAFT: ofEmployer('jp_draft'),
  CHOOSE_PLAN_DRAFT: ofEmployer('CHOOSE_PLAN_DRAFT'),
  NOTIFICATION_HISTORY: ofEmployer('notificationHistory', { fillsByItself: true }),
};

/** The phone's own, whoever is signed in. They outlive every logout. */
const phoneKeys = {
  /** The phone's owner has come to hire. */
  ONBOARDING_COMPLETED: 'onboarding-completed',
  IS_PRE_LOGIN_PAGE_SHOW: 'pre_login_page_show',
  IS_LANGUAGE_SELECTED: 'is_language_selected',
  SELECTED_LANGUAGE: 'selected_language',
  INSTALL_ID: 'faIdentifier',
  /** The phone's address for push messages; `NOTIFICATION_TOKEN` is the one that the marketplace knows. */
  PUSH_TOKEN: 'notificationToken',
  NOTIFICATIONS_ASKED_UNTIL: 'notification-permission-request-expiry',
  NOTIFICATIONS_DENIED_ONCE: 'notification-permission-denied-once',
  NOTIFICATIONS_BLOCKED: 'notification-permission-blocked',
  /** Which notification has opened the app. The home empties it. */
  NOTIF_REF: 'notif_ref',
  /** Who has recommended the app, for the account that is still to be made. */
  REF_CODE: 'ref_code',

  // Tables that are the same for every employer.
  CITY_LIST: 'cityList',
  LOCALITY_LIST: 'LocalityList',
  JOB_TITLE_LIST: 'jobTitleList',
  JOB_SPECIFIC_QUESTION: 'job_Specific_question',
  PREFILLED_JSON: 'prefilled_config',
  SECTOR_SKILL: 'sector_skill',

  // What is explained once on a phone.
  IS_FEEDBACK_RATING_SHOWN: 'is_feedback_rating_shown',
  IS_NEW_USER: 'is_new_user',
  IS_CHAT_TOOLTIP_SHOWN: 'is_chat_tooltip_shown',
  IS_VC_VIDEO_SHOWN: 'is_vc_video_shown',

  /** Which dialogs about the free trial were shown. */
  VIEW_CANDIDATE_POPUP: 'VIEW_CANDIDATE_POPUP',
  /** Unfinished job posts, each with whose it is. */
  KEPT_DRAFTS: 'kept_drafts',
  /** What was sent without an answer, each with whose it is. */
  IN_DOUBT: 'in_doubt',

  /** Always empty. */
  PACKAGELIST_ITEM: 'packagelist_item',
};

/**
 * Under which names the app keeps things on the phone. Each stands with those that have the same owner. Daily copies
 * of downloads have names of their own in `localCache`: they are the phone's.
 */
export const storageKeys = { ...secureKeys, ...keysUntilLogout, ...employerKeys, ...phoneKeys } as const;
