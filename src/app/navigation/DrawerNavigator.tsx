/*
 * Wraps the tabs in a navigator with a single route, Home, and puts the menu in its drawer.
 * Parameters of the outer Drawer route are handed on to Home, where HomeTabs reads them and passes
 * them to the job list.
 */
import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StackParams } from '@/core/navigation/routeParams';
import { inertRef } from '@/platform/inertRef';
import { prefetchScreens } from '@/platform/prefetchScreens';
import { Drawer } from '@/screens/drawer/Drawer';
import { HomeTabs } from './HomeTabs';
import { withScreenBoundary } from './withScreenBoundary';

const Navigator = createDrawerNavigator<{ Home: object | undefined }>();

/**
 * A component of its own, because useDrawerStatus works only inside the navigator; screenLayout
 * puts it there.
 */
const BesideDrawer = ({ children }: { children: ReactNode }) => (
  <View ref={inertRef(useDrawerStatus() === 'open')} style={styles.home}>
    {children}
  </View>
);

/** The signed-in home: the tabs, with the side drawer beside them. */
export default function DrawerNavigator() {
  const { params } = useRoute<RouteProp<StackParams, 'Drawer'>>();
  // Runs once, after the first mount. `void` drops the promise, since an effect may return nothing
  // but a clean-up function.
  useEffect(() => void prefetchScreens(), []);
  return (
    <Navigator.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <BesideDrawer>{children}</BesideDrawer>}
      drawerContent={() => withScreenBoundary({ route: { key: 'menu' }, children: <Drawer /> })}
    >
      <Navigator.Screen name="Home" component={HomeTabs} initialParams={params ?? {}} />
    </Navigator.Navigator>
  );
}

const styles = StyleSheet.create({ home: { flex: 1 } });
