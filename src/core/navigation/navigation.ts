import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  findFocusedRoute,
  StackActions,
} from '@react-navigation/native';
import { employerStorage } from '@/core/session/employerStorage';
import { storage } from '@/platform/storage';
import { AnalyticsEvents } from '../events/AnalyticsEvents';
import { AppAnalytics } from '../events/AppAnalytics';
import { storageKeys } from '../session/keys';
import { _rootStore } from '../stores/rootStore';
import { RouteNames } from './RouteNames';
import type { StackParams, StackRoute, TabName } from './routeParams';

export const navigationRef = createNavigationContainerRef<StackParams>();

/** The sign-in route is known under an older name, too. */
const screenOf = (name: StackRoute): StackRoute => (name === RouteNames.Login ? RouteNames.LoginV2 : name);

type Action = Parameters<typeof navigationRef.dispatch>[0];

function dispatch(action: Action): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

const resetTo = (...routes: { name: StackRoute; params?: object }[]) =>
  dispatch(CommonActions.reset({ index: routes.length - 1, routes }));

/** The open screens; nothing as long as there is no navigator. */
const stack = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

/** An action without a target only reaches what the screen in front lies in, and that may be another one by now. */
const drawerKey = () => stack()?.routes.find(({ name }) => name === RouteNames.HomeNew)?.state?.key;

/** A screen that was open may have come to the front. Its own pages, such as a list's filter, don't stay below it. */
function closePagesOfFront(): void {
  const front = navigation.screenInFront();
  for (const { key, params = {} } of stack()?.routes ?? []) {
    if ('screenKey' in params && params.screenKey === front) navigation.remove(key);
  }
}

/** Moving between screens for code that is none: stores, links, notifications, the start. */
export const navigation = {
  navigate<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
    // There is one home: from a screen above it the way leads back.
    dispatch(CommonActions.navigate(screenOf(name), params, { pop: name === RouteNames.HomeNew }));
    closePagesOfFront();
  },

  /**
   * Leaves one screen as the whole stack. The flags that choose the home's variant are refreshed
   * first, so that the new stack is drawn with them.
   */
  async navigateAndReset<Name extends StackRoute>(name: Name, params?: StackParams[Name]): Promise<void> {
    const given: { hash?: string; fromLogout?: boolean } = params ?? {};
    if (!given.hash) {
      const config = await storage.read(storageKeys.EMPLOYER_CONFIG_DATA);
      _rootStore.handleHirePlan(config, given);
    }
    employerStorage.remove(storageKeys.CHOOSE_PLAN_DRAFT).catch(() => {});
    resetTo({ name: screenOf(name), params: given });
  },

  /** Puts a screen on top, also one of the kind that is shown. */
  push<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
    dispatch(StackActions.push(name, params));
  },

  /** In place of the screen in front, or of the one with the given key, wherever that lies by now. */
  replace<Name extends StackRoute>(name: Name, params?: StackParams[Name], screenKey?: string): void {
    const state = screenKey ? stack() : undefined;
    // It may have gone meanwhile.
    if (screenKey && !navigation.isThere(screenKey)) return;
    dispatch({ ...StackActions.replace(name, params), ...(state && { source: screenKey, target: state.key }) });
  },

  pop(): void {
    dispatch(CommonActions.goBack());
  },

  /** Takes the screen with this key away, wherever it lies by now. */
  remove(screenKey: string): void {
    const state = stack();
    const routes = state?.routes.filter(({ key }) => key !== screenKey);
    if (state && routes?.length) dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  },

  /** Shows a screen that is open already in place of another one. False: it has gone. */
  returnTo(screenKey: string, replacedScreenKey: string): boolean {
    const state = stack();
    const route = state?.routes.find(({ key }) => key === screenKey);
    if (!state || !route) return false;
    const others = state.routes.filter(({ key }) => key !== replacedScreenKey && key !== screenKey);
    dispatch(CommonActions.reset({ ...state, routes: [...others, route], index: others.length }));
    return true;
  },

  /** One screen back, or home when nothing lies below. */
  goBack(fromFirstScreen: () => void = () => void navigation.navigateAndReset(RouteNames.HomeNew)): void {
    if (navigation.canGoBack()) navigation.pop();
    else fromFirstScreen();
  },

  canGoBack: (): boolean | undefined => (navigationRef.isReady() ? navigationRef.canGoBack() : undefined),

  /** Whether the screen with this key is still open. */
  isThere: (screenKey: string): boolean => stack()?.routes.some(({ key }) => key === screenKey) ?? true,

  /** The key of the stack's screen in front, with whatever lies in it. */
  screenInFront(): string | undefined {
    const state = stack();
    return state?.routes[state.index]?.key;
  },

  /** The names of the stack's screens, of the home that of its tab. */
  openScreens: (): string[] =>
    (stack()?.routes ?? []).map((route) => findFocusedRoute({ routes: [route] })?.name ?? route.name),

  isOpen: (name: StackRoute): boolean => stack()?.routes.some((route) => route.name === name) ?? false,

  currentRoute: (): string | undefined => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined),

  /** Whether no other screen lies over the one with this key. What happens by itself asks before it does. */
  isInFront: (screenKey: string | undefined): boolean =>
    screenKey === undefined || [undefined, screenKey].includes(navigation.screenInFront()),

  openDrawer(): void {
    dispatch(DrawerActions.openDrawer());
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_OPEN_HAMBURGER);
  },

  closeDrawer(): void {
    dispatch({ ...DrawerActions.closeDrawer(), target: drawerKey() });
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_CLOSE_HAMBURGER);
  },

  /** Leaves the home as the whole stack, with one of its tabs open. */
  deepLinkNavigate(name: StackRoute, tab: TabName, params: object = {}): void {
    resetTo({ name, params: { screen: 'Home', params: { screen: tab, params } } });
  },

  /** Opens a screen above the home, so that going back leads there. */
  signedInNavigateDLOnAppOpen<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
    resetTo({ name: RouteNames.HomeNew }, { name, params });
  },

  /** Shows the splash while a link signs the employer in. */
  signedOutNavigateToSplashScreenForLoading(): void {
    if (navigation.currentRoute() === RouteNames.SplashScreenV2) return;
    navigation.replace(RouteNames.SplashScreenV2, { reload: true });
  },
};
