import { Settings } from '@/settings';
import { RouteNames } from './navigation/RouteNames';
import { forgetOnLogout } from './session/accountData';
import { AppStrings } from './strings/AppStrings';

/** Prefix of the payment sources that the order service attributes to this app. */
export const SOURCE_PREFIX = 'zentrovia_for_recruiters_';

const website = `${Settings.WEBSITE_URL}/`;
const storePage = Settings.CANDIDATE_APP_STORE_PAGE;

const messages = {
  api_erro_message: 'Something went wrong, please try again after some time',
  LIVE_LIMIT_EXCEEDED: 'No of live jobs limit has exceeded. Please de-activate other jobs first and try again.',
  APPLICATION_NOT_INSTALLED: 'Application not installed on your phone, please try again after installing.',
  USER_NAME_ERROR: 'Please enter a user name to proceed',
  PASSWORD_ERROR: 'Please enter a password to proceed',
  OTP_ERROR: 'Please enter OTP to proceed',
  FP_ERROR: 'Please enter mobile number/email id to proceed',
  INVALID_RESUME: 'Resume link might be corrupted, sorry for inconvenience',
  YES: 'YES',
  NO: 'NO',
  SHARE_TEXT: `Hey, Zentrovia Recruiter is the perfect solution for all your recruitment needs. Simply post a job and relevant active job seekers in your area will contact you. Try it now to experience the fastest, most cost-effective way of hiring! \n${Settings.SHARE_LINK}`,
};

const links = {
  PAYMENT_REDIRECTION_URL: website,
  JUSPAY_ENDURLS: ['*/employers/payment-status/*', website],
  CANDIDATE_APP_LINK: `${storePage}${storePage.includes('?') ? '&' : '?'}referrer=utm_source%3Dqvapp%26utm_medium%3Dqvapp%26utm_term%3Dqvapp%26utm_content%3Dqvapp%26utm_campaign%3Dqvapp`,
  CANDIDATE_FRICTION_LINK: Settings.CANDIDATE_APP_SHORT_LINK,
  ABOUT_URL: `${website}about`,
  TERMS_URL: `${website}terms`,
  PRIVACY_URL: `${website}privacy`,
  CONTACT_URL: `${website}contact`,
};

const hostedCheckout = {
  JUSPAY_SERVICE: 'in.juspay.hyperapi',
  JUSTPAY_MERCHANT_ID: Settings.PAYMENT_MERCHANT_ID,
  JUSTPAY_CLIENT_ID: 'zentrovia',
  PAYMENT_ENVIRONMENT: 'prod',
};

/** Values of `PAYMENT_SOURCE`: the place in the app from which the pricing or the checkout page was opened. */
const paymentSources = {
  PAYMENT_FROM_RECHARE_TAB_BOTTOM_BAR: `${SOURCE_PREFIX}payment_from_recharge_on_bottom_bar`,
  PAYMENT_FROM_MY_TRANSACTION: `${SOURCE_PREFIX}payment_from_my_transaction_page`,
  PAYMENT_FROM_JOB_POSTING: `${SOURCE_PREFIX}payment_from_add_job_as_existing_login`,
  PAYMENT_FROM_JOB_POSTING_NEW_USER: `${SOURCE_PREFIX}payment_from_add_job_as_new_user`,
  PAYMENT_FROM_DASHBOARD: `${SOURCE_PREFIX}payment_from_dashboard`,
  PAYMENT_FROM_RECHARGE_POPUP: `${SOURCE_PREFIX}payment_from_recharge_popup`,
  PAYMENT_FROM_BALANCE_LOW_JOB: `${SOURCE_PREFIX}payment_from_balance_low_job`,
  PAYMENT_FROM_BALANCE_LOW_REJECT_JOB: `${SOURCE_PREFIX}payment_from_balance_low_reject_job`,
  PAYMENT_FROM_REJECTED_JOB_VC: `${SOURCE_PREFIX}payment_from_reject_job_in_view_candidates`,
  PAYMENT_FROM_DASHBOARD_OFFER_CARD: 'payment_from_dashboard_offer_card',
  PAYMENT_FROM_DASHBOARD_CORPORATE_EXPIRY: `${SOURCE_PREFIX}renew_from_dashboard`,
  PAYMENT_FROM_POPUP_CORPORATE_EXPIRY: `${SOURCE_PREFIX}renew_from_popup`,
  PAYMENT_FROM_NOTIFICATION: `${SOURCE_PREFIX}payment_from_notification`,
  PAYMENT_FROM_FAQ: `${SOURCE_PREFIX}payment_from_faq`,
  PAYMENT_FROM_CHOOSE_PLAN_DRAFT: `${SOURCE_PREFIX}payment_from_choose_plan_draft`,
  PAYMENT_FROM_VIEWCANDIDATE_DATABASE_POPUP: `${SOURCE_PREFIX}payment_from_viewcandidate_database_popup`,
  PAYMENT_FROM_PAYMENT_STATUS_PAGE: 'payment_status',
  PAYMENT_FROM_DASHBORD_BANNER_OLD: `${SOURCE_PREFIX}payment_from_dashbord_banner_old`,
  PAYMENT_FROM_DASHBORD_BANNER: `${SOURCE_PREFIX}payment_from_dashbord_banner`,
  PAYMENT_FROM_VC_PAGE_BANNER: `${SOURCE_PREFIX}payment_from_vc_page_banner`,
};

/** The route that a link from outside opens, by the link's `activity` in lower case. */
const DEEPLINK_SCREEN_CONSTANTS = {
  dashboard: RouteNames.HomeNew,
  pricing: RouteNames.PackageList,
  recharge: RouteNames.PackageList,
  renew: RouteNames.PackageList,
  packagelist: RouteNames.PackageList,
  expiredrenew: RouteNames.PackageList,
  profile: RouteNames.CompanyProfile,
  postjob: RouteNames.FormMain,
  viewcandidates: RouteNames.ViewCandidates,
  checkout: RouteNames.PaymentOptions,
  paymentstatus: RouteNames.PaymentStatusScreen,
} as const;

/** Codes and texts that the services define. */
const serverKeys = {
  WFH_INDUSTRY: [
    'back_office',
    'accounts',
    'receptionist',
    'telecalling',
    'teacher',
    'typist',
    'engineer',
    'business_development',
    'hr',
    'online_marketing',
    'graphic_designer',
    'counsellor',
    'tailor',
    'programmer',
    'trainer',
    'content_writing',
    'photographer',
    'fashion_designer',
    'architect',
    'computer_repair',
    'research_development',
    'insurance',
    'it',
    'designer',
    'human_resource',
    'field_sales',
    'other',
    'marketing',
  ],
  CONSULTANCY_REJECTED: [
    'consultancy_repo_check_mobile',
    'consultancy_repo_check_email',
    'consultancy_repo_check_device',
    'consultancy_repo_check_user',
    'candidate_repo_check_mobile',
    'candidate_repo_check_email',
    'candidate_repo_check_device',
    'candidate_repo_check_user',
    'consultancy_new_check',
    'consultancy_new_check_panel',
    'candidate_new_check',
    'candidate_new_check_panel',
    'blacklist_consultancy',
    'blacklist_candidate',
    'blacklisted_consultancy',
    'blacklisted_candidate',
    'consultancy_doubt',
  ],
  LOW_WALLET_BALANCE: 'wallet_balance_low_check',
  CORPORATE_LIMIT_EXCEED_CHECK: 'corporate_limit_exceed_check',
  PrefSKillKeyMap: {
    'Preferred Experience': 'preferredExperience',
    'Preferred Requirements': 'preferredRequirements',
    'Preferred Skills': 'preferredSkills',
    'Preferred Language': 'preferredLanguage',
    'Speciality in (Please input ONLY must needed speciality)': 'specialityIn',
    'Compulsory Requirements (If not required, don’t select)': 'compulsoryRequirements',
    'Required Experiences (If not required, don’t select)': 'requiredExperiences',
    'Must Have Degree': 'mustHaveDegree',
    'Must Have Skillsets (Please input ONLY must needed skills)': 'mustHaveSkillSets',
    'Must have certifications (Please input ONLY must needed certifications)': 'mustHaveCertifications',
    'Work Experience (Please select ONLY must needed experience)': 'workExperience',
  } as Record<string, string>,
  JOB_DRAFT_TYPE: { continueJobPost: 'continueJobPost', chooseAPlan: 'chooseAPlan' },
  EXISTING_SALARY_SELECTION: 'existing',
  SUGGESTED_SALARY_SELECTION: 'suggested',
  NPS_SOURCE: { DBNPS: 6 },
  NPS_MUTLISELECT_LEVEL: { PRIMARY_FORM: 'primary', SECONDARY_FORM: 'secondary' },
  IS_WALLET_USER: 'is_wallet_user',
  PACKAGE_NAME: 'in.zentrovia.quenvar@',
};

/** Values that one part of the app leaves for another. They are lost when the app ends. */
interface RunTimeValues {
  /** Access token for requests while nobody is signed in. */
  APP_TOKEN: string;
  /** Id of this installation of the app. */
  FA_IDENTIFIER: string;
  SESSION_ID: string;
  /** Advertising id of the phone. */
  GAID: string;
  /** Number of the installed code update, or "". */
  CODEPUSH_LABEL: string;
  APP_VERSION: string;
  APP_BUILD: string;
  BRAND: string;
  DEVICE_NAME: string;
  ANDROID_VERSION: string;
  INSTALL_REFERRER: Record<string, string | undefined> | null;
  /** The attribution link to follow when the splash screen ends. */
  SINGULAR_DDL: string | null;
  /** Whether the attribution link was tapped before the app was installed. */
  IS_DEFERRED: boolean;
  DATABASE_PAGE_EXPERIMENT_CONFIG: { control?: number[] } | null;
  MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG: { test?: number[] } | null;
  /** The last dynamic link. `DEEPLINK_SCREEN` names its screen until that has been opened. */
  LINK: string | null;
  DEEPLINK_SCREEN: string | null;
  /** What has opened the app: "Self" or "Notification". */
  APP_OPEN_SOURCE: string;
  /** One of the `paymentSources`. The next order reports it. */
  PAYMENT_SOURCE: string;
  PAYMENT_REFERRER: string;
  DONT_SHOW_TOOL_TIP: boolean;
  /** Phone number that a new employer has confirmed by a code, before posting the first job. */
  NEW_USER_VERIFIED_PHONE_NUMBER: string | null;
  /** Whether the home has to reload its list, because a job was posted or edited, or may have been. */
  IS_JOB_ADDED_EDITED: boolean;
  /** Whether the home has to reload its list, because a draft was saved, posted or deleted, or a reload has failed. */
  REFETCH_JOBPOST_HOME: boolean;
  IS_JOB_POSTED: boolean;
  IS_PAYMENT_DONE: boolean;
  /** Whether an entry of the ledger was added, changed or deleted. */
  IS_TRANSCATION_EDITED: boolean;
  /** Whether a payment to a member of the staff was added. */
  IS_PAYMENT_ADDED: boolean;
  IS_SKILL_HELP_SHOWN: boolean;
  MANAGER_NUMBER: string;
  /** Number of the support desk or, if the employer has an account manager, of that person. */
  SUPPORT_CONTACT_NUMBER_DEFAULT: string;
}

/** Initial values of everything that concerns one employer's account. A logout restores them. */
const accountValues = {
  PAYMENT_SOURCE: '',
  PAYMENT_REFERRER: '',
  DONT_SHOW_TOOL_TIP: false,
  IS_JOB_ADDED_EDITED: false,
  REFETCH_JOBPOST_HOME: false,
  IS_JOB_POSTED: false,
  IS_PAYMENT_DONE: false,
  IS_TRANSCATION_EDITED: false,
  IS_PAYMENT_ADDED: false,
  MANAGER_NUMBER: '',
  SUPPORT_CONTACT_NUMBER_DEFAULT: Settings.SUPPORT_PHONE_NUMBER,
};

const runTimeValues: RunTimeValues = {
  APP_TOKEN: '',
  FA_IDENTIFIER: '',
  SESSION_ID: '',
  GAID: '',
  CODEPUSH_LABEL: '',
  APP_VERSION: '',
  APP_BUILD: '',
  BRAND: '',
  DEVICE_NAME: '',
  ANDROID_VERSION: '',
  INSTALL_REFERRER: null,
  SINGULAR_DDL: null,
  IS_DEFERRED: false,
  DATABASE_PAGE_EXPERIMENT_CONFIG: null,
  MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG: null,
  LINK: null,
  DEEPLINK_SCREEN: null,
  APP_OPEN_SOURCE: '',
  NEW_USER_VERIFIED_PHONE_NUMBER: null,
  IS_SKILL_HELP_SHOWN: false,
  ...accountValues,
};

/** Fixed texts, links and keys of the whole app, and the values that its parts leave for each other. */
export const AppConstants = {
  ...messages,
  ...links,
  ...hostedCheckout,
  ...paymentSources,
  ...serverKeys,
  DEEPLINK_SCREEN_CONSTANTS,
  ...runTimeValues,

  // These change with the language. Read them when they are shown, and never compare other texts with them.
  get SOMETHING_WENT_WRONG() {
    return AppStrings.something_went_wrong;
  },
  get NO_INTERNET() {
    return AppStrings.no_internet;
  },
  get PLEASE_WAIT() {
    return AppStrings.please_wait;
  },
  get SENT_FOR_ACTIVATION() {
    return AppStrings.job_post_sent_for_ac;
  },
  get SENT_FOR_DEACTIVATION() {
    return AppStrings.job_post_sent_for_deac;
  },
  get VERIFYING_USER() {
    return AppStrings.verifying;
  },
  get SEND_OTP() {
    return AppStrings.sending_otp;
  },
  get LOGGING_IN() {
    return AppStrings.signing_up;
  },
};

forgetOnLogout(() => Object.assign(AppConstants, accountValues));
