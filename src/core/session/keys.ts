/** The key of a value that belongs to one employer. Only `employerStorage` accepts it, not `storage`. */
export interface EmployerKey {
  readonly name: string;
  /**
   * The app also writes this value while nobody is signed in, for instance when a push message arrives. It then belongs
   * to the last employer, or else to the next one.
   */
  readonly isWrittenSignedOut?: boolean;
}

const employerKey = (name: string, options?: Pick<EmployerKey, 'isWrittenSignedOut'>): EmployerKey => ({
  name,
  ...options,
});

/** Keys of the secure storage. A logout removes them. */
const secureKeys = {
  LOGIN_DATA: 'login_data',
  USER_DATA: 'user_data',
  UPI_DATA: 'upi_data',
  /** Also a key of the plain storage, where a logout sets it to an empty text. */
  ACCESS_TOKEN: 'access_token',
};

/** Data of the signed-in employer in the plain storage. A logout clears it. */
export const keysUntilLogout = {
  NOTIFICATION_TOKEN: 'notification_token',
  NOTIFICATION_DATA: 'notification_data',
  IS_ZENDESK_IDENTITY_SET: 'isZendeskIdentitySet',
  RECHARGE_POPUP_LAST_SEEN_DATE: 'RechargePopUpLastSeenDate',
  IS_TOOLTIP_SHOWN: 'is_tool_tip_shown',
  HIDE_RESCHEDULE_MODAL: 'hide_reschedule_modal',
  IS_RATED: 'is_rated',
  EMPLOYER_CONFIG_DATA: 'employer_config_data',
  /** Day on which the lookup tables of the job form were last downloaded. */
  LAST_CONFIG_SYNC_TIME: 'lastConfigSyncTime',
  ARE_JSON_CHANGED: 'are_json_changed_1',
  /** Id of the job post for which the employer has gone to buy a plan. It opens after the payment. */
  CHOOSE_PLAN_DRAFT: 'CHOOSE_PLAN_DRAFT',
};

/** Data that stays after a logout, but is only available to the employer whom it belongs to. */
export const employerKeys = {
  /** The unfinished job post that an earlier version of the app has stored. */
  JP_DRAFT: employerKey('jp_draft'),
  NOTIFICATION_HISTORY: employerKey('notificationHistory', { isWrittenSignedOut: true }),
};

/** Data that is the same for all employers on this phone. It stays after a logout. */
const phoneKeys = {
  /** Set once somebody on this phone has said that they want to hire. */
  ONBOARDING_COMPLETED: 'onboarding-completed',
  IS_PRE_LOGIN_PAGE_SHOW: 'pre_login_page_show',
  IS_LANGUAGE_SELECTED: 'is_language_selected',
  SELECTED_LANGUAGE: 'selected_language',
  INSTALL_ID: 'faIdentifier',
  /** The current push token. `NOTIFICATION_TOKEN` is the one that the marketplace has accepted. */
  PUSH_TOKEN: 'notificationToken',
  NOTIFICATIONS_ASKED_UNTIL: 'notification-permission-request-expiry',
  NOTIFICATIONS_DENIED_ONCE: 'notification-permission-denied-once',
  NOTIFICATIONS_BLOCKED: 'notification-permission-blocked',
  /** Reference of the last tapped notification. Purchases are attributed to it until the job list is next shown. */
  NOTIF_REF: 'notif_ref',
  /** Referral code of a link, sent when a new employer creates an account. */
  REF_CODE: 'ref_code',

  // Lookup tables.
  CITY_LIST: 'cityList',
  LOCALITY_LIST: 'LocalityList',
  JOB_TITLE_LIST: 'jobTitleList',
  JOB_SPECIFIC_QUESTION: 'job_Specific_question',
  PREFILLED_JSON: 'prefilled_config',
  SECTOR_SKILL: 'sector_skill',

  // These remember what is shown only once on a phone.
  IS_FEEDBACK_RATING_SHOWN: 'is_feedback_rating_shown',
  IS_NEW_USER: 'is_new_user',
  IS_CHAT_TOOLTIP_SHOWN: 'is_chat_tooltip_shown',
  IS_VC_VIDEO_SHOWN: 'is_vc_video_shown',

  /** The dialogs about the free trial that have been shown. */
  VIEW_CANDIDATE_POPUP: 'VIEW_CANDIDATE_POPUP',
  /** Unfinished job posts of all employers. */
  KEPT_DRAFTS: 'kept_drafts',
  /** Requests without an answer, which may have arrived (api/doubts.ts), of all employers. */
  IN_DOUBT: 'in_doubt',

  /** The home sets this to an empty text. Nothing reads it. */
  PACKAGELIST_ITEM: 'packagelist_item',
};

/**
 * The storage keys of the app, grouped by what a logout does with their values. Downloads that are cached for a day
 * have keys of their own (`localCache`).
 */
export const storageKeys = { ...secureKeys, ...keysUntilLogout, ...employerKeys, ...phoneKeys } as const;
