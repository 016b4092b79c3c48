import { expoModules, reactNativeModules } from './nativeModules';

// Other tests replace these modules, but the walks need the real ones.
const real = [
  '@/platform/fonts',
  'expo-modules-core',
  'react-native/Libraries/AppState/AppState',
  'react-native/Libraries/Linking/Linking',
];
for (const name of real) jest.doMock(name, () => jest.requireActual(name));

const { default: nativeModules } = require('react-native/Libraries/BatchedBridge/NativeModules');
// The preset's replacements for Expo's modules, which take any argument and do nothing.
for (const [name, { get }] of Object.entries(Object.getOwnPropertyDescriptors(nativeModules))) {
  if (get) delete nativeModules[name];
}
Object.assign(nativeModules, reactNativeModules);
for (const [name, functions] of Object.entries(expoModules)) {
  const module = Object.assign(new globalThis.expo.NativeModule(), functions);
  globalThis.expo.modules[name] = Object.assign(module, { __expo_module_name__: name });
}

Object.defineProperty(globalThis, 'XMLHttpRequest', {
  configurable: true,
  get: () => require('react-native/Libraries/Network/XMLHttpRequest').default,
});
Reflect.deleteProperty(globalThis, 'localStorage');
