/**
 * The settings of a build: addresses, keys and ids. Each is read from an `EXPO_PUBLIC_…` variable. The bundler replaces
 * `process.env.NAME` with the value, so each name must be written out in full. By default the app uses the local
 * marketplace that `npm start` runs.
 */
const marketplace: string = (process.env.EXPO_PUBLIC_MARKETPLACE_URL || 'http://127.0.0.1:4700').replace(/\/+$/, '');

/** Gives the settings the type `string`, since `process.env` has the type `any` here. */
const texts = <Name extends string>(values: Readonly<Record<Name, string>>) => values;

/** Base addresses of the marketplace's services. */
export const Config = texts({
  METABASE_LAMBDA_URL: process.env.EXPO_PUBLIC_METABASE_LAMBDA_URL || `${marketplace}/`,
  API_URL: process.env.EXPO_PUBLIC_API_URL || `${marketplace}/`,
  API_URL_NEW: process.env.EXPO_PUBLIC_API_URL_NEW || `${marketplace}/api/emp-ms`,
  API_PAYMENT_URL: process.env.EXPO_PUBLIC_API_PAYMENT_URL || marketplace,
  API_TIPS_URL: process.env.EXPO_PUBLIC_API_TIPS_URL || `${marketplace}/api/emp-learn/`,
  API_ATS_URL: process.env.EXPO_PUBLIC_API_ATS_URL || `${marketplace}/`,
  S3_URL: process.env.EXPO_PUBLIC_S3_URL || `${marketplace}/generic_s3_presigned_url_generator_1`,
  API_STAFF_MANAGEMENT: process.env.EXPO_PUBLIC_API_STAFF_MANAGEMENT || `${marketplace}/api/emp-staff/`,
  API_KHATA: process.env.EXPO_PUBLIC_API_KHATA || `${marketplace}/api/emp-business/`,
  API_IQT: process.env.EXPO_PUBLIC_API_IQT || `${marketplace}/api/iqt/`,
  API_JP: process.env.EXPO_PUBLIC_API_JP || `${marketplace}/api/employer/jobposting/`,
  API_AUTH: process.env.EXPO_PUBLIC_API_AUTH || `${marketplace}/api/auth/employer/`,
  PAYMENT_API_URL: process.env.EXPO_PUBLIC_PAYMENT_API_URL || `${marketplace}/api/employer/payments/`,
  VC_URL: process.env.EXPO_PUBLIC_VC_URL || `${marketplace}/api/employer/view-candidate/`,
  ACCOUNT_MS: process.env.EXPO_PUBLIC_ACCOUNT_MS || `${marketplace}/api/employer/account/`,
  SERVICING_MS: process.env.EXPO_PUBLIC_SERVICING_MS || `${marketplace}/api/servicing/emp/`,
  FULFILLMENT_MS: process.env.EXPO_PUBLIC_FULFILLMENT_MS || `${marketplace}/api/fulfilment-service/api/`,
  FLAGSMITH_API_URL: process.env.EXPO_PUBLIC_FLAGSMITH_API_URL || `${marketplace}/api/flags/external/`,
  SUGGESTION_MS_URL: process.env.EXPO_PUBLIC_SUGGESTION_MS_URL || `${marketplace}/api/suggest/`,
  SUGGESTION_MS_API_KEY: process.env.EXPO_PUBLIC_SUGGESTION_MS_API_KEY || '',
  PLACES_URL: process.env.EXPO_PUBLIC_PLACES_URL || `${marketplace}/places/`,
  STATIC_PAGES: process.env.EXPO_PUBLIC_STATIC_PAGES || `${marketplace}/`,
  JUSPAY: process.env.EXPO_PUBLIC_JUSPAY || marketplace,
  STATIC_CONTENT_URL: process.env.EXPO_PUBLIC_STATIC_CONTENT_URL || marketplace,
  WEB_CONFIG_URL: process.env.EXPO_PUBLIC_WEB_CONFIG_URL || marketplace,
});

export type ServiceName = keyof typeof Config;

const website = Config.STATIC_PAGES.replace(/\/+$/, '');

/** Keys, ids and addresses of outside services, and contacts that the app shows. */
export const Settings = texts({
  MARKETPLACE_URL: marketplace,
  KEYED_SERVICES_API_KEY: process.env.EXPO_PUBLIC_KEYED_SERVICES_API_KEY || '',
  LEDGER_FALLBACK_TOKEN: process.env.EXPO_PUBLIC_LEDGER_FALLBACK_TOKEN || '',
  ATTRIBUTION_API_KEY: process.env.EXPO_PUBLIC_ATTRIBUTION_API_KEY || '',
  ATTRIBUTION_SECRET: process.env.EXPO_PUBLIC_ATTRIBUTION_SECRET || '',
  SESSION_RECORDING_KEY: process.env.EXPO_PUBLIC_SESSION_RECORDING_KEY || '',
  CARD_SCANNER_API_KEY: process.env.EXPO_PUBLIC_CARD_SCANNER_API_KEY || '',
  FLAGS_SIGNED_IN_ENVIRONMENT: process.env.EXPO_PUBLIC_FLAGS_SIGNED_IN_ENVIRONMENT || '',
  FLAGS_SIGNED_OUT_ENVIRONMENT: process.env.EXPO_PUBLIC_FLAGS_SIGNED_OUT_ENVIRONMENT || '',
  /** Host that receives crash reports. If it is empty, none are sent. */
  CRASH_REPORT_HOST: process.env.EXPO_PUBLIC_CRASH_REPORT_HOST || '',
  CRASH_REPORT_KEY: process.env.EXPO_PUBLIC_CRASH_REPORT_KEY || '',
  PAYMENT_MERCHANT_ID: process.env.EXPO_PUBLIC_PAYMENT_MERCHANT_ID || 'zentrovia-local',
  /** Sent as the source of a job post unless an install campaign brought the employer. */
  JOB_POST_REFERRER: process.env.EXPO_PUBLIC_JOB_POST_REFERRER || 'Quenvar-Android',
  WEBSITE_URL: website,
  SHARE_LINK: process.env.EXPO_PUBLIC_SHARE_LINK || `${website}/get-the-app`,
  CANDIDATE_APP_STORE_PAGE: process.env.EXPO_PUBLIC_CANDIDATE_APP_STORE_PAGE || `${website}/candidate-app`,
  CANDIDATE_APP_SHORT_LINK: process.env.EXPO_PUBLIC_CANDIDATE_APP_SHORT_LINK || `${website}/candidate-app`,
  /** Address of the video player's script. */
  VIDEO_PLAYER_API: process.env.EXPO_PUBLIC_VIDEO_PLAYER_API || `${marketplace}/video-player.js`,
  /** Name of the global function that this script calls once it has loaded. */
  VIDEO_PLAYER_READY_CALLBACK: process.env.EXPO_PUBLIC_VIDEO_PLAYER_READY_CALLBACK || 'onVideoPlayerReady',
  VIDEO_PLAYER_CLASS: process.env.EXPO_PUBLIC_VIDEO_PLAYER_CLASS || 'VideoPlayer',
  DATABASE_VIDEO_ID: process.env.EXPO_PUBLIC_DATABASE_VIDEO_ID || 'hiring-using-database',
  DASHBOARD_VIDEO_ID: process.env.EXPO_PUBLIC_DASHBOARD_VIDEO_ID || 'hiring-with-zentrovia',
  PLACES_API_KEY: process.env.EXPO_PUBLIC_PLACES_API_KEY || '',
  /** Address template of the map tiles: `z` is the zoom level, `x` the column and `y` the row. */
  MAP_TILES: process.env.EXPO_PUBLIC_MAP_TILES || `${marketplace}/tiles/{z}/{x}/{y}`,
  MAP_ATTRIBUTION: process.env.EXPO_PUBLIC_MAP_ATTRIBUTION || '',
  SUPPORT_PHONE_NUMBER: process.env.EXPO_PUBLIC_SUPPORT_PHONE_NUMBER || '08012345678',
  SUPPORT_WHATSAPP_NUMBER: process.env.EXPO_PUBLIC_SUPPORT_WHATSAPP_NUMBER || '918012345678',
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@zentrovia.example',
});
