import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, useNavigationState, useRoute } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { TabName, TabParams } from '@/core/navigation/routeParams';
import { storageKeys } from '@/core/session/keys';
import { _rootStore } from '@/core/stores/rootStore';
import { storage } from '@/platform/storage';
import { HomeNew } from '@/screens/dashboard/HomeNew';
import { FontAwesome, Ionicons, MaterialCommunityIcons, SimpleLineIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { lazyScreen } from './lazyScreen';
import { withScreenBoundary } from './withScreenBoundary';

interface Tab {
  name: TabName;
  label: string;
  /** A tab without a screen ignores presses, and a link to it opens the job list. */
  screen?: ComponentType;
  icon: (focused: boolean, color: string) => ReactNode;
  onPress?: () => void;
  /** Route parameters that a press on the tab passes to its screen. */
  params?: object;
  /** Hides the tab bar while this tab's screen is shown. */
  hidesTabs?: boolean;
}

const ICON = 24;

/** Width (px) that five tabs need for their labels: with normal or narrow letter spacing, or in a small font. */
const NORMAL_LABELS = 380;
const NARROW_LABELS = 345;
const SMALL_LABELS = 295;

const PostJobIcon = () => (
  <View style={styles.postJobRim}>
    <View style={styles.postJob}>
      <AppTextView style={styles.plus}>+</AppTextView>
    </View>
  </View>
);

const HiredPlanHomenew = lazyScreen('Jobs', () => import('@/screens/dashboard/hiredPlan/HiredPlanHomenew'));

/** The job list. Employers with a "hired plan" have another one, and the plan may change while it is shown. */
const Jobs = observer(() => (_rootStore.isHiredPlanApplicable ? <HiredPlanHomenew /> : <HomeNew />));

const FormMain = lazyScreen('Add', () => import('@/screens/jobForm/FormMain'));

/** The form closes when another tab is shown, so each press on this tab starts a new job post or resumes a draft. */
function PostJob() {
  const isShown = useNavigationState(({ routes, index }) => routes[index]?.name === ('Add' satisfies TabName));
  return isShown && <FormMain />;
}

const tabs: Tab[] = [
  {
    name: 'Jobs',
    label: 'JOBS',
    screen: Jobs,
    icon: (focused, color) => (
      <MaterialCommunityIcons name={focused ? 'briefcase' : 'briefcase-outline'} size={ICON} color={color} />
    ),
    onPress: () => {
      storage.keep(storageKeys.NOTIF_REF, '');
    },
  },
  {
    name: 'wallet',
    label: 'RECHARGE',
    screen: lazyScreen('wallet', () => import('@/screens/plans/Pricing')),
    icon: (focused, color) => (
      <MaterialCommunityIcons name={focused ? 'wallet' : 'wallet-outline'} size={ICON} color={color} />
    ),
    onPress: () => {
      AppConstants.PAYMENT_SOURCE = AppConstants.PAYMENT_FROM_RECHARE_TAB_BOTTOM_BAR;
      AppAnalytics.logEvent(AnalyticsEvents.CLICK_RECHARGE_BOTTOM_BAR);
    },
  },
  {
    name: 'Add',
    label: 'POST JOB',
    screen: PostJob,
    params: { fromBottomBar: true },
    hidesTabs: true,
    icon: (focused) => (focused ? null : <PostJobIcon />),
    onPress: () => AppAnalytics.logEvent(AnalyticsEvents.CLICK_POST_JOB_BOTTOM_BAR),
  },
  {
    name: 'Analytics',
    label: 'ANALYTICS',
    screen: lazyScreen('Analytics', () => import('@/screens/analytics/Analytics')),
    icon: (focused, color) =>
      focused ? (
        <Ionicons name="pie-chart" size={ICON} color={color} />
      ) : (
        <SimpleLineIcons name="pie-chart" size={ICON} color={color} />
      ),
  },
  {
    name: 'Support',
    label: 'SUPPORT',
    screen: lazyScreen('Support', () => import('@/screens/help/HelpNSupport')),
    icon: (focused, color) =>
      focused ? (
        <FontAwesome name="support" size={ICON} color={color} />
      ) : (
        <SimpleLineIcons name="support" size={ICON} color={color} />
      ),
  },
];

const options: BottomTabNavigationOptions = {
  headerShown: false,
  // The open keyboard leaves little room for the page.
  tabBarHideOnKeyboard: true,
  // In a wide window, labels are beside their icons by default, where the round button would cover one.
  tabBarLabelPosition: 'below-icon',
  tabBarActiveTintColor: Colors.primary,
  tabBarInactiveTintColor: Colors.text,
  tabBarStyle: { height: 62 },
  tabBarItemStyle: { paddingHorizontal: 0, paddingBottom: 6 },
};

const Navigator = createBottomTabNavigator<TabParams>();

export const HomeTabs = observer(() => {
  const { params } = useRoute<RouteProp<{ Home: object | undefined }, 'Home'>>();

  const { width, fontScale } = useWindowDimensions();
  const room = width / fontScale;
  const label = [styles.label, room < NORMAL_LABELS && styles.narrowLabel, room < NARROW_LABELS && styles.smallLabel];

  useEffect(
    () =>
      reaction(
        () => _rootStore.showChatTooltip && Boolean(_rootStore.count),
        (isPromoted) => {
          if (isPromoted) AppAnalytics.logEvent(AnalyticsEvents.CHAT_PROMOTION_SHOWN);
        },
        { fireImmediately: true },
      ),
    [],
  );

  return (
    <Navigator.Navigator initialRouteName="Jobs" screenOptions={options} screenLayout={withScreenBoundary}>
      {tabs.map(({ name, label: title, screen, icon, onPress, params: pressed, hidesTabs }) => (
        <Navigator.Screen
          key={name}
          name={name}
          component={screen ?? Jobs}
          initialParams={name === 'Jobs' ? params : undefined}
          options={{
            tabBarIcon: ({ focused, color }) => icon(focused, color),
            tabBarLabel: ({ color }) => (
              <AppTextView
                numberOfLines={1}
                // The phone's font setting enlarges a label only as far as its tab has room.
                maxFontSizeMultiplier={Math.max(1, width / SMALL_LABELS)}
                style={[label, { color }]}
              >
                {title}
              </AppTextView>
            ),
            tabBarAccessibilityLabel: title,
            ...(hidesTabs && { tabBarStyle: { display: 'none' } }),
          }}
          listeners={({ navigation }) => ({
            tabPress: (event) => {
              if (!screen || pressed) event.preventDefault();
              if (pressed) navigation.navigate(name, pressed);
              onPress?.();
            },
          })}
        />
      ))}
    </Navigator.Navigator>
  );
});

const styles = StyleSheet.create({
  // The label may extend into the padding of its tab.
  label: { maxWidth: '120%', marginHorizontal: -4, fontSize: 12, letterSpacing: 1.2 },
  narrowLabel: { letterSpacing: 0.4 },
  smallLabel: { fontSize: 10 },
  postJobRim: {
    width: 60,
    height: 60,
    borderRadius: 30,
    marginBottom: 20,
    backgroundColor: Colors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  postJob: {
    width: 47,
    height: 47,
    borderRadius: 24,
    backgroundColor: Colors.primary,
    alignItems: 'center',
    justifyContent: 'center',
  },
  plus: { color: Colors.white, fontSize: 22 },
});
