import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import { captureException } from '@/platform/crashReports';
import { Config } from '@/settings';

const { pricing, signup_flow, database_page } = FeatureAnalyticsEvents;

const tellEmployer = () => showToast('Something went wrong');

/**
 * Downloads a file of the static-content host, however long that takes, and reports how it went. It
 * yields the content, or null after any failure.
 */
async function load<T>(
  file: string,
  event: string | null,
  onFailure: (failure: unknown) => void,
  attributes: object = {},
): Promise<T | null> {
  const report = (status: 'successful' | 'failed') => {
    if (event) AppAnalytics.logEvent(event, { ...attributes, status });
  };
  try {
    const answer = await fetch(`${Config.STATIC_CONTENT_URL}/employer/config/${file}`);
    if (!answer.ok) throw new Error(`${file} was answered with the status ${answer.status}`);
    const content = (await answer.json()) as T;
    report('successful');
    return content;
  } catch (failure) {
    report('failed');
    onFailure(failure);
    return null;
  }
}

export interface ReasonsToPay {
  title: string;
  reasons: { icon: string; text: string }[];
}

export interface Review {
  rating: number;
  title: string;
  review: string;
  profilePic: string;
  company: string;
  name: string;
}

export interface Question {
  question: string;
  answer?: { start?: string; points?: string[] };
}

/** A language that the marketplace has texts for. */
export interface Language {
  code: string;
  /** Its own name. */
  name: string;
  name_in_english: string;
  /** The address of an SVG picture of its script. */
  symbol: string;
}

export const whyPayForZentrovia = () =>
  load<ReasonsToPay>('why_pay.json', pricing.why_pay_for_zentrovia_data_fetch, tellEmployer);

/** The addresses of the employers' logos. */
export const zentroviaCustomers = () =>
  load<{ customers: string[] }>('our_customers.json', pricing.customers_data_fetch, tellEmployer);

export const reviews = () =>
  load<{ reviews: Review[] }>('customer_reviews.json', pricing.employer_reviews_data_fetch, tellEmployer);

export const faqs = () => load<{ faqs: Question[] }>('faq.json', pricing.faqs_data_fetch, tellEmployer);

/** The sentences of the app in that language, by their English wording. */
export const getProductContent = (language = 'en') =>
  load<Record<string, string>>(
    `content/product_content.${encodeURIComponent(language)}.json`,
    signup_flow.product_content_data_fetch,
    tellEmployer,
    { language },
  );

export const getAvailableLanguages = () =>
  load<{ data: Language[] }>('Languages_Config.json', signup_flow.available_languages_data_fetch, tellEmployer);

/** Package ids of payment apps: the preferred ones first, and the ones never to offer. */
export const getUPIAppsConfig = () =>
  load<{ upi_apps_order: string[]; upi_exclude_list: string[] }>(
    'quenvar_upi_apps_config.json',
    AnalyticsEvents.UPI_APPS_DATA_FETCH,
    captureException,
  );

/** The last digits of the employer ids that are in a group of the experiment. */
export const getDatabasePageExperimentConfig = () =>
  load<{ database_page_experiment_configuration?: { control?: number[] } }>(
    'quenvar_database_page_experiment.json',
    database_page.database_page_experiment_configuration_fetch,
    captureException,
  );

export const getMwebCheckoutRedirectionConfig = () =>
  load<{ mweb_checkout_redirection_experiment?: { test?: number[] } }>(
    'mweb_checkout_redirection_experiment.json',
    null,
    captureException,
  );
