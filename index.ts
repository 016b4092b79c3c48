// First of all: what fails from here on is reported.
import './src/app/crashReporting/fromTheStart';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { Root } from './src/app/Root';

registerRootComponent(Root);
// An Android project of one's own asks for the app by its name.
AppRegistry.registerComponent('Quenvar', () => Root);
