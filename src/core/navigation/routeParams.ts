import type { RouteName } from './RouteNames';

/** The home behind the sign-in; a link can name the tab to open in it. */
export interface HomeParams {
  screen?: 'Home';
  params?: { screen?: TabName; params?: object };
  [name: string]: unknown;
}

/**
 * What each screen of the stack is opened with. A screen that takes parameters adds them here from its own module:
 *
 *     declare module '@/core/navigation/routeParams' {
 *       interface RouteParameters {
 *         Invoices: { month: string } | undefined;
 *       }
 *     }
 */
export interface RouteParameters {
  Drawer: HomeParams | undefined;
  /** `reload`: only shown while a link signs the employer in. */
  SplashScreenV2: { reload?: boolean } | undefined;
  Login: { fromLogout?: boolean } | undefined;
  ForgotPassword: { phoneNumber: string };
  FormMain:
    | {
        job_id?: string | number;
        draft_id?: number;
        showHome?: boolean;
        fromCreateUser?: boolean;
        normalBack?: boolean;
        fromBottomBar?: boolean;
      }
    | undefined;
  Suggestions: { jpId?: string | number };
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
