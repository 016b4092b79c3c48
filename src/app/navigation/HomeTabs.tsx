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
  /** Without one, a press stays where the person is and a link shows the jobs. */
  screen?: ComponentType;
  icon: (focused: boolean, color: string) => ReactNode;
  onPress?: () => void;
  /** What a press opens the screen with. */
  params?: object;
  /** The screen has all of the phone to itself. */
  hidesTabs?: boolean;
}

const ICON = 24;

/** Five of the longest label side by side: as they are meant to be, and with less room between their letters. */
const FIVE_LABELS = 380;
const FIVE_CLOSE_LABELS = 345;
/** A larger font of the phone makes them no wider than their tabs. */
const FIVE_SMALL_LABELS = 295;

const PostJobIcon = () => (
  <View style={styles.postJobRim}>
    <View style={styles.postJob}>
      <AppTextView style={styles.plus}>+</AppTextView>
    </View>
  </View>
);

const HiredPlanHomenew = lazyScreen('Jobs', () => import('@/screens/dashboard/hiredPlan/HiredPlanHomenew'));

/** The employer's plan decides on the home, and may change while it is shown. */
const Jobs = observer(() => (_rootStore.isHiredPlanApplicable ? <HiredPlanHomenew /> : <HomeNew />));

const FormMain = lazyScreen('Add', () => import('@/screens/jobForm/FormMain'));

/** The form goes when another tab is shown: a press begins a new job post, or goes on with an interrupted one. */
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
  // While somebody writes, the page has little room.
  tabBarHideOnKeyboard: true,
  // Beside it, a wide window's label would lie under the round button.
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
  const label = [styles.label, room < FIVE_LABELS && styles.closeLabel, room < FIVE_CLOSE_LABELS && styles.smallLabel];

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
                maxFontSizeMultiplier={Math.max(1, width / FIVE_SMALL_LABELS)}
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
  // It may take the padding of its tab, too.
  label: { maxWidth: '120%', marginHorizontal: -4, fontSize: 12, letterSpacing: 1.2 },
  closeLabel: { letterSpacing: 0.4 },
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
