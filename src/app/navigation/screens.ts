import type { ComponentType } from 'react';
import type { StackRoute } from '@/core/navigation/routeParams';
import { SplashScreenV2 } from '../splash/SplashScreenV2';
import { lazyScreen } from './lazyScreen';

type Loader = () => Promise<{ default: ComponentType }>;

/** The screens of the stack. Their code is loaded when they first open; only the splash screen is part of the start. */
const loaders: Partial<Record<StackRoute, Loader>> = {
  Drawer: () => import('./DrawerNavigator'),
  SplashScreen: () => import('../splash/SplashScreen'),
  LoginV2: () => import('@/screens/signIn/LoginV2'),
  NotificationHistory: () => import('@/screens/notifications/NotificationHistory'),
  LanguageSelection: () => import('@/screens/signIn/LanguageSelection'),
  PreloginPage: () => import('@/screens/signIn/PreloginPage'),
  ForgotPassword: () => import('@/screens/signIn/ForgotPassword'),
  EnterPasswordScreen: () => import('@/screens/signIn/EnterPasswordScreen'),
  EnterOtpScreen: () => import('@/screens/signIn/EnterOtpScreen'),
  FormMain: () => import('@/screens/jobForm/FormMain'),
  AdditionalInfo: () => import('@/screens/jobForm/additionalInfo/AdditionalInfo'),
  JobPostInfo: () => import('@/screens/confirmation/Confirmation'),
  Suggestions: () => import('@/screens/requirements/Suggestions'),
  PackageList: () => import('@/screens/plans/Pricing'),
  CompanyProfile: () => import('@/screens/companyProfile/CompanyProfile'),
  MwebCheckoutPage: () => import('@/screens/plans/MwebCheckoutPage'),
  DatabasePage: () => import('@/screens/candidateDatabase/DatabasePage'),
  ViewCandidatesNew: () => import('@/screens/candidates/ViewCandidatesNew'),
  HiredPlanViewCandidatesNew: () => import('@/screens/candidates/HiredPlanViewCandidatesNew'),
  FilterNew: () => import('@/screens/candidates/FilterNew'),
  PaymentOptions: () => import('@/screens/checkout/PaymentOptionsV2'),
  PaymentStatusNew: () => import('@/screens/checkout/status/PaymentStatusNew'),
  MyTransactions: () => import('@/screens/checkout/transactions/MyTransactions'),
  HelpNSupport: () => import('@/screens/help/HelpNSupport'),
  HelpNSupportLayout: () => import('@/screens/help/HelpNSupportLayout'),
  FaqSearch: () => import('@/screens/help/FaqSearch'),
  HelpNSupportContact: () => import('@/screens/help/HelpNSupportContact'),
  HelpScreen: () => import('@/screens/help/HelpScreen'),
  ChatSubstitute: () => import('@/screens/help/ChatSubstitute'),
  Tips: () => import('@/screens/help/tips/Tips'),
  TipsComments: () => import('@/screens/help/tips/TipsComments'),
  Analytics: () => import('@/screens/analytics/Analytics'),
  NetworkLogger: () => import('@/screens/networkLogger/NetworkLogger'),
};

/**
 * The parameters that identify what a screen shows, such as a job post. A link to the same job post brings the open
 * screen to the front, with everything that is typed in it. A link to another job post opens a new screen above.
 */
const identifyingParams: Partial<Record<StackRoute, readonly string[]>> = {
  FormMain: ['job_id', 'draft_id'],
  AdditionalInfo: ['jobId'],
  JobPostInfo: ['jobId'],
  Suggestions: ['jpId'],
  PackageList: [],
  ViewCandidatesNew: ['id'],
  HiredPlanViewCandidatesNew: ['id'],
  DatabasePage: ['jobpost_id'],
  PaymentOptions: ['pgData', 'package_item'],
  MwebCheckoutPage: ['mwebCheckoutUrl'],
  PaymentStatusNew: ['order_id'],
  TipsComments: ['elementId'],
  CompanyProfile: [],
  MyTransactions: [],
};

/** An id can be a number or a text. Both count as the same. */
const textOf = (value: unknown = '') => (typeof value === 'object' ? JSON.stringify(value) : String(value));

const idBy =
  (names: readonly string[]) =>
  ({ params = {} }: { params?: object }) =>
    names.map((name) => textOf((params as Record<string, unknown>)[name])).join('/');

export const screens = [
  { name: 'SplashScreenV2' as StackRoute, component: SplashScreenV2 as ComponentType, getId: undefined },
  ...(Object.entries(loaders) as [StackRoute, Loader][]).map(([name, load]) => ({
    name,
    component: lazyScreen(name, load),
    getId: identifyingParams[name] && idBy(identifyingParams[name]),
  })),
];
