import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import type { RouteName } from './RouteNames';

/** The home behind the sign-in; a link can name the tab to open in it. */
export interface HomeParams {
  screen?: 'Home';
  params?: { screen?: TabName; params?: object };
  [name: string]: unknown;
}

/** The candidates of one job post. Links name only its `id`. */
export interface ViewCandidatesParams {
  id: number;
  jobTitle?: string;
  salary?: string;
  number?: string;
  location?: string;
  companyName?: string;
  is_wallet_user?: boolean;
  item?: JobPostListItem;
  /** The tab to open first: 0 responses, 1 database, 2 unlocked. */
  page?: number;
  /** What the candidates are searched by at first. */
  params?: { missed_call?: boolean };
}

/** What each screen of the stack is opened with. A screen that isn't named takes no parameters. */
interface KnownParams {
  Drawer: HomeParams | undefined;
  /** `reload`: only shown while a link signs the employer in. */
  SplashScreenV2: { reload?: boolean } | undefined;
  Login: { fromLogout?: boolean } | undefined;
  LanguageSelection: { fromProfile?: boolean } | undefined;
  ForgotPassword: { phoneNumber: string };
  /** `userId`: the phone number to sign in. */
  EnterPasswordScreen: { userId: string };
  /** `fromNewUser`: by way of a first job post. */
  EnterOtpScreen: { userId: string; fromNewUser?: boolean };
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
  /** `tab` as in `ViewCandidatesParams`. */
  DatabasePage: { jobpost_id: number; tab: number };
  Suggestions: { jpId?: string | number };
}

export type StackRoute = RouteName | 'ForgotPassword';

export type StackParams = {
  [Name in StackRoute]: Name extends keyof KnownParams ? KnownParams[Name] : object | undefined;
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
