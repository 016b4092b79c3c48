import { type Description, flag, id, record, text } from '../describe';
import type { RouteName } from './RouteNames';
import type { ParamsOf } from './useRouteParams';

/** The home behind the sign-in; a link can name the tab to open in it. */
export interface HomeParams {
  screen?: 'Home';
  params?: { screen?: TabName; params?: object };
  [name: string]: unknown;
}

/** The home obeys its parameters before it is drawn. A whole state of it, as they could hold, is nobody's to give. */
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
 * What each screen of the stack is opened with. A screen that takes parameters describes them, reads them by that with
 * `useRouteParams`, and adds them here from its own module:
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
  /** `reload`: only shown while a link signs the employer in. */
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
