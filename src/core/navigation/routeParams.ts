import { type Description, flag, id, record, text } from '../describe';
import type { RouteName } from './RouteNames';
import type { ParamsOf } from './useRouteParams';

/** The parameters of the home. A link can name the tab to open. */
export interface HomeParams {
  screen?: 'Home';
  params?: { screen?: TabName; params?: object };
  [name: string]: unknown;
}

/** Removes the parameter `state`, by which a link could set the whole state of the home's navigator. */
const state = () => undefined;
const tabParams = record({}, { screen: text, params: record({}), state });
export const homeParams = record({}, { screen: text, params: tabParams, state }) as Description<HomeParams>;

export const jobFormParams = {
  job_id: id,
  draft_id: id,
  showHome: flag,
  fromCreateUser: flag,
  normalBack: flag,
  fromBottomBar: flag,
};

export const suggestionsParams = { jpId: id };

/**
 * The route parameters of each screen. A screen with parameters describes them, reads them with `useRouteParams`, and
 * adds their type here from its own module:
 *
 *     const invoicesParams = { month: text };
 *
 *     declare module '@/core/navigation/routeParams' {
 *       interface RouteParameters {
 *         Invoices: ParamsOf<typeof invoicesParams> | undefined;
 *       }
 *     }
 */
export interface RouteParameters {
  Drawer: HomeParams | undefined;
  /** `reload`: the splash screen is only shown while a link signs the employer in. */
  SplashScreenV2: { reload?: boolean } | undefined;
  Login: { fromLogout?: boolean } | undefined;
  ForgotPassword: { phoneNumber: string };
  FormMain: ParamsOf<typeof jobFormParams> | undefined;
  Suggestions: ParamsOf<typeof suggestionsParams>;
}

export type StackRoute = RouteName | 'ForgotPassword';

export type StackParams = {
  [Name in StackRoute]: Name extends keyof RouteParameters ? RouteParameters[Name] : object | undefined;
};

export type TabName = 'Jobs' | 'wallet' | 'Add' | 'Analytics' | 'Support';
export type TabParams = Record<TabName, object | undefined>;

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends StackParams {}
  }
}
