import { type Described, type Description, listOf, mapOf, number, readAs, record, text } from '@/core/describe';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import { captureException } from '@/platform/crashReports';
import { Config } from '@/settings';
import { failureText } from './failureOf';
import { getPlainly } from './serviceClients';

const { pricing, signup_flow, database_page } = FeatureAnalyticsEvents;

const tellEmployer = (_failure: unknown) => showToast('Something went wrong');
const reportFailure = (failure: unknown) => captureException(failure);

/**
 * Downloads a file from the static-content host and reports the outcome as an event. Returns null after any failure.
 */
async function load<T>(
  file: string,
  description: Description<T>,
  event: string | null,
  onFailure: (failure: unknown) => void,
  attributes: object = {},
): Promise<T | null> {
  const report = (status: 'successful' | 'failed') => {
    if (event) AppAnalytics.logEvent(event, { ...attributes, status });
  };
  try {
    const { body } = await getPlainly(`${Config.STATIC_CONTENT_URL}/employer/config/${file}`, {});
    const content = readAs(description, body);
    report('successful');
    return content;
  } catch (failure) {
    report('failed');
    onFailure(new Error(`${file}: ${failureText(failure)}`));
    return null;
  }
}

/**
 * Returns the function that downloads a file which is the same for everybody. The function's property `content`
 * describes the file, so that a copy stored on the phone can be validated, too.
 */
const staticFile = <T>(name: string, content: Description<T>, event: string | null, onFailure = tellEmployer) =>
  Object.assign(() => load(name, content, event, onFailure), { content });

const review = record({ rating: number, review: text }, { title: text, profilePic: text, company: text, name: text });
export type Review = Described<typeof review>;

const question = record({ question: text }, { answer: record({}, { start: text, points: listOf(text) }) });
export type Question = Described<typeof question>;

/** `name` is the language's own name for itself, `symbol` the address of an SVG picture with a letter of its script. */
const language = record({ code: text, name: text, name_in_english: text }, { symbol: text });
/** A language in which the marketplace offers the app's texts. */
export type Language = Described<typeof language>;

export const whyPayForZentrovia = staticFile(
  'why_pay.json',
  record({ reasons: listOf(record({ text }, { icon: text })) }, { title: text }),
  pricing.why_pay_for_zentrovia_data_fetch,
);

/** The addresses of the employers' logos. */
export const zentroviaCustomers = staticFile(
  'our_customers.json',
  record({ customers: listOf(text) }),
  pricing.customers_data_fetch,
);

export const reviews = staticFile(
  'customer_reviews.json',
  record({ reviews: listOf(review) }),
  pricing.employer_reviews_data_fetch,
);

export const faqs = staticFile('faq.json', record({ faqs: listOf(question) }), pricing.faqs_data_fetch);

/** The app's texts in one language, by their English wording. */
export const productContent = mapOf(text);

export const getProductContent = (language = 'en') =>
  load(
    `content/product_content.${encodeURIComponent(language)}.json`,
    productContent,
    signup_flow.product_content_data_fetch,
    tellEmployer,
    { language },
  );

export const getAvailableLanguages = staticFile(
  'Languages_Config.json',
  record({ data: listOf(language) }),
  signup_flow.available_languages_data_fetch,
);

/** Package names of UPI apps: the preferred ones in order, and those that are never offered. */
export const getUPIAppsConfig = staticFile(
  'quenvar_upi_apps_config.json',
  record({}, { upi_apps_order: listOf(text), upi_exclude_list: listOf(text) }),
  AnalyticsEvents.UPI_APPS_DATA_FETCH,
  reportFailure,
);

/** An experiment's group: the last digits of its employers' ids. Digits that are sent as text are ignored. */
const lastDigits = listOf((value) => (typeof value === 'number' ? value : undefined));

export const getDatabasePageExperimentConfig = staticFile(
  'quenvar_database_page_experiment.json',
  record({}, { database_page_experiment_configuration: record({}, { control: lastDigits }) }),
  database_page.database_page_experiment_configuration_fetch,
  reportFailure,
);

export const getMwebCheckoutRedirectionConfig = staticFile(
  'mweb_checkout_redirection_experiment.json',
  record({}, { mweb_checkout_redirection_experiment: record({}, { test: lastDigits }) }),
  null,
  reportFailure,
);
