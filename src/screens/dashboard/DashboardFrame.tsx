/*
 * Puts the content of a dashboard into the page frame with the header. The frame works on the
 * store of the home, which also takes the tap on the filter, while a retry goes to the dashboard,
 * since it has to load the account as well as the list.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { AppStrings } from '@/core/strings/AppStrings';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from '@/ui/widgets/Touchable';
import type { Dashboard } from './Dashboard';

/**
 * Created once, outside the component, so that the frame gets the same `rightJsx` at each render.
 */
const Bell = () => (
  <Touchable
    label={AppStrings.notifications}
    style={styles.bell}
    onPress={() => navigation.navigate(RouteNames.NotificationHistory)}
  >
    <MaterialCommunityIcons name="bell-outline" size={25} color={Colors.white} />
  </Touchable>
);

interface DashboardFrameProps {
  dashboard: Dashboard;
  children: ReactNode;
}

/** Page frame of both dashboards, with the header. */
export function DashboardFrame({ dashboard, children }: DashboardFrameProps) {
  const { homeStore } = dashboard;
  return (
    <BaseViewNew
      storeObject={homeStore}
      title={AppStrings.job_list}
      showBack={false}
      showHamburger
      isLogOutVisible={false}
      rightJsx={Bell}
      onFilterClicked={() => homeStore.toggleFilter(true)}
      onErrorRetryPress={dashboard.onErrorRetryPress}
    >
      {children}
    </BaseViewNew>
  );
}

/**
 * `Bell` reads this only when it renders, so it may be defined further down.
 */
const styles = StyleSheet.create({ bell: { marginRight: 8 } });
