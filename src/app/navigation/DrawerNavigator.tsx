import { createDrawerNavigator } from '@react-navigation/drawer';
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { StackParams } from '@/core/navigation/routeParams';
import { Drawer } from '@/screens/drawer/Drawer';
import { HomeTabs } from './HomeTabs';
import { withScreenBoundary } from './ScreenFailure';

const Navigator = createDrawerNavigator<{ Home: object | undefined }>();

/** The signed-in home: the tabs, with the side drawer beside them. */
export default function DrawerNavigator() {
  const { params } = useRoute<RouteProp<StackParams, 'Drawer'>>();
  return (
    <Navigator.Navigator
      screenOptions={{ headerShown: false }}
      drawerContent={() => withScreenBoundary({ children: <Drawer /> })}
    >
      <Navigator.Screen name="Home" component={HomeTabs} initialParams={params ?? {}} />
    </Navigator.Navigator>
  );
}
