// Has to be the first import, so that errors in all later ones are reported.
import './src/app/crashReporting/fromTheStart';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { Root } from './src/app/Root';

registerRootComponent(Root);
// An Android project that Expo hasn't generated may open the app by this name.
AppRegistry.registerComponent('Quenvar', () => Root);
