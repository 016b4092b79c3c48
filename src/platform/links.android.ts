/*
 * Hands addresses to other apps or to a browser tab within this one; a failure rejects the
 * caller's promise.
 */
import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

export const canOpen = (address: string): Promise<boolean> => Linking.canOpenURL(address);

export async function openAddress(address: string): Promise<void> {
  await Linking.openURL(address);
}

export async function openInAppTab(address: string): Promise<void> {
  await WebBrowser.openBrowserAsync(address);
}
