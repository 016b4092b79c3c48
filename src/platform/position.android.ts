import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { Alert } from 'react-native';
import type { Position, PositionQuestion } from './interfaces';
import { withTimeLimit } from './withTimeLimit';

const tell = ({ title, message }: PositionQuestion) =>
  new Promise<void>((resolve) => Alert.alert(title, message, [{ text: 'OK', onPress: () => resolve() }]));

async function mayLocate(question: PositionQuestion): Promise<boolean> {
  const { granted, status, canAskAgain } = await getForegroundPermissionsAsync();
  if (granted) return true;
  // Android wants an app to explain why it asks again after a refusal.
  if (status === 'denied' && canAskAgain) await tell(question);
  // This asks for the precise and the approximate position together. Either is enough.
  return (await requestForegroundPermissionsAsync()).granted;
}

export async function currentPosition(question: PositionQuestion): Promise<Position | undefined> {
  try {
    if (!(await mayLocate(question))) return undefined;
    const known = await getLastKnownPositionAsync({ maxAge: 10_000 });
    const { coords } = known ?? (await withTimeLimit(getCurrentPositionAsync({ accuracy: Accuracy.High }), 15_000));
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch {
    return undefined;
  }
}
