import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import axios from 'axios';
import { registerRootComponent } from 'expo';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Text } from 'react-native';

/** What the app's libraries alone cost at a start: every navigator, one store, one HTTP client, one text. */

const client = axios.create({ timeout: 3000 });
const store = observable({ greeting: 'Ready' });

const First = observer(() => <Text accessibilityLabel={`${client.defaults.timeout}`}>{store.greeting}</Text>);

const Stack = createNativeStackNavigator();
const Drawer = createDrawerNavigator();
const Tabs = createBottomTabNavigator();

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Tab" component={First} />
  </Tabs.Navigator>
);

const Main = () => (
  <Drawer.Navigator>
    <Drawer.Screen name="Home" component={Home} />
  </Drawer.Navigator>
);

const App = () => (
  <NavigationContainer>
    <Stack.Navigator initialRouteName="First">
      <Stack.Screen name="First" component={First} />
      <Stack.Screen name="Main" component={Main} />
    </Stack.Navigator>
  </NavigationContainer>
);

registerRootComponent(App);
