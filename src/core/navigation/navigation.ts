import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  findFocusedRoute,
  StackActions,
} from '@react-navigation/native';
import { storage } from '@/platform/storage';
import { AnalyticsEvents } from '../events/AnalyticsEvents';
import { AppAnalytics } from '../events/AppAnalytics';
import { storageKeys } from '../session/keys';
import { _rootStore } from '../stores/rootStore';
import { RouteNames } from './RouteNames';
import type { StackParams, StackRoute, TabName } from './routeParams';

export const navigationRef = createNavigationContainerRef<StackParams>();

/** Replaces the old name of the sign-in route, which links and callers still use. */
const screenOf = (name: StackRoute): StackRoute => (name === RouteNames.Login ? RouteNames.LoginV2 : name);

type Action = Parameters<typeof navigationRef.dispatch>[0];

function dispatch(action: Action): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

const resetTo = (...routes: { name: StackRoute; params?: object }[]) =>
  dispatch(CommonActions.reset({ index: routes.length - 1, routes }));

/** Resolves when the first screen is drawn. Before that, every navigation is ignored. */
export const firstScreenDrawn = (): Promise<void> =>
  new Promise((resolve) => {
    if (navigationRef.isReady()) resolve();
    else navigationRef.addListener('ready', () => resolve());
  });

/** The state of the stack navigator; undefined before it is drawn. */
const stack = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

/** The key of the side menu's navigator. An action without this target reaches it only if the home is in front. */
const drawerKey = () => stack()?.routes.find(({ name }) => name === RouteNames.HomeNew)?.state?.key;

/**
 * Closes the pages that the screen in front has opened, such as its filter. They would stay open below the screen when
 * a link brings it to the front.
 */
function closePagesOfFront(): void {
  const front = navigation.screenInFront();
  for (const { key, params = {} } of stack()?.routes ?? []) {
    if ('screenKey' in params && params.screenKey === front) navigation.remove(key);
  }
}

/** Navigation for code outside of components, such as stores and links. */
export const navigation = {
  navigate<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
    // For the home, this closes the screens above it. There must be only one home.
    dispatch(CommonActions.navigate(screenOf(name), params, { pop: name === RouteNames.HomeNew }));
    closePagesOfFront();
  },

  /**
   * Replaces all screens by one. Before that, it updates the hired-plan flags, which decide on the variant of the home.
   */
  async navigateAndReset<Name extends StackRoute>(name: Name, params?: StackParams[Name]): Promise<void> {
    const given: { hash?: string; fromLogout?: boolean } = params ?? {};
    if (!given.hash) {
      const config = await storage.read(storageKeys.EMPLOYER_CONFIG_DATA);
      _rootStore.handleHirePlan(config, given);
    }
    storage.remove(storageKeys.CHOOSE_PLAN_DRAFT).catch(() => {});
    resetTo({ name: screenOf(name), params: given });
  },

  /** Opens a new screen, even if one with the same route is open. */
  push<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
    dispatch(StackActions.push(name, params));
  },

  /** Replaces the screen in front, or the one with this key, which may be below others. */
  replace<Name extends StackRoute>(name: Name, params?: StackParams[Name], screenKey?: string): void {
    const state = screenKey ? stack() : undefined;
    // The screen may have closed meanwhile.
    if (screenKey && !navigation.isThere(screenKey)) return;
    dispatch({ ...StackActions.replace(name, params), ...(state && { source: screenKey, target: state.key }) });
  },

  pop(): void {
    dispatch(CommonActions.goBack());
  },

  /** Closes the screen with this key, which may be below others. */
  remove(screenKey: string): void {
    const state = stack();
    const routes = state?.routes.filter(({ key }) => key !== screenKey);
    if (state && routes?.length) dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  },

  /** Brings an open screen to the front and closes another one. Returns false if the first one has closed already. */
  returnTo(screenKey: string, replacedScreenKey: string): boolean {
    const state = stack();
    const route = state?.routes.find(({ key }) => key === screenKey);
    if (!state || !route) return false;
    const others = state.routes.filter(({ key }) => key !== replacedScreenKey && key !== screenKey);
    dispatch(CommonActions.reset({ ...state, routes: [...others, route], index: others.length }));
    return true;
  },

  /** Goes back one screen. On the first screen it calls `fromFirstScreen` instead, which opens the home by default. */
  goBack(fromFirstScreen: () => void = () => void navigation.navigateAndReset(RouteNames.HomeNew)): void {
    if (navigation.canGoBack()) navigation.pop();
    else fromFirstScreen();
  },

  canGoBack: (): boolean | undefined => (navigationRef.isReady() ? navigationRef.canGoBack() : undefined),

  /** Whether the screen with this key is still open. */
  isThere: (screenKey: string): boolean => stack()?.routes.some(({ key }) => key === screenKey) ?? true,

  /** The key of the screen in front. While a tab is shown, that is the key of the home. */
  screenInFront(): string | undefined {
    const state = stack();
    return state?.routes[state.index]?.key;
  },

  /** The names of the open screens; for the home, the name of its current tab. */
  openScreens: (): string[] =>
    (stack()?.routes ?? []).map((route) => findFocusedRoute({ routes: [route] })?.name ?? route.name),

  isOpen: (name: StackRoute): boolean => stack()?.routes.some((route) => route.name === name) ?? false,

  currentRoute: (): string | undefined => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined),

  /**
   * Whether the screen with this key is in front. Check this before something that the employer hasn't just asked for,
   * such as opening the next page after a payment.
   */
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

  /** Replaces all screens by the home with this tab. */
  deepLinkNavigate(name: StackRoute, tab: TabName, params: object = {}): void {
    resetTo({ name, params: { screen: 'Home', params: { screen: tab, params } } });
  },

  /** Replaces all screens by the home with another screen above it. */
  signedInNavigateDLOnAppOpen<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
    resetTo({ name: RouteNames.HomeNew }, { name, params });
  },

  /** Shows the splash screen while a link signs the employer in. */
  signedOutNavigateToSplashScreenForLoading(): void {
    if (navigation.currentRoute() === RouteNames.SplashScreenV2) return;
    navigation.replace(RouteNames.SplashScreenV2, { reload: true });
  },
};
