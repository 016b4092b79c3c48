/*
 * Draws a button that leads to a second screen, which sends a request and shows the status of the
 * response. The text of both screens comes from one MobX store, so `Next` is redrawn when the
 * answer arrives. The drawer and the tabs are registered under `Main`, which the button doesn't
 * open; their libraries are part of the bundle all the same.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Text, View } from 'react-native';

/**
 * The benchmark compares our app to this one, which has the same libraries but hardly any content. Its first screen has
 * a button, which opens a screen with a service's answer.
 */

const store = observable({ greeting: 'Ready', answer: '' });

type Routes = Record<'First' | 'Next' | 'Main', undefined>;

const First = observer(() => {
  const { navigate } = useNavigation<{ navigate: (name: keyof Routes) => void }>();
  return (
    <Text role="button" onPress={() => navigate('Next')}>
      {store.greeting}
    </Text>
  );
});

const Next = observer(() => {
  // Runs once per mount. The store outlives the screen, so an answer from an earlier opening has
  // to be cleared before the new request.
  useEffect(() => {
    store.answer = '';
    // `fetch` also resolves for an HTTP error, so a 404 is shown as "404" and counts as an answer.
    void fetch(`${process.env.EXPO_PUBLIC_MARKETPLACE_URL}/local/sms`).then(({ status }) => {
      store.answer = `${status}`;
    });
  }, []);
  return (
    <View>
      <Text role="heading">Next</Text>
      {store.answer && <Text role="status">{store.answer}</Text>}
    </View>
  );
});

const Stack = createNativeStackNavigator<Routes>();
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

/**
 * Without the stack's headers, the two screens consist of their own elements, which the measures
 * find by the roles button, heading and status.
 */
const App = () => (
  <NavigationContainer>
    <Stack.Navigator initialRouteName="First" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="First" component={First} />
      <Stack.Screen name="Next" component={Next} />
      <Stack.Screen name="Main" component={Main} />
    </Stack.Navigator>
  </NavigationContainer>
);

registerRootComponent(App);
