import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';
import { PermissionsAndroid } from 'react-native';
import type { Position, PositionQuestion } from './interfaces';
import { inTime } from './inTime';

export async function currentPosition(question: PositionQuestion): Promise<Position | undefined> {
  const { PERMISSIONS, RESULTS, request } = PermissionsAndroid;
  try {
    const answer = await request(PERMISSIONS.ACCESS_FINE_LOCATION!, { ...question, buttonPositive: 'OK' });
    if (answer !== RESULTS.GRANTED) return undefined;
    const known = await getLastKnownPositionAsync({ maxAge: 10_000 });
    const { coords } = known ?? (await inTime(getCurrentPositionAsync({ accuracy: Accuracy.High }), 15_000));
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch {
    return undefined;
  }
}
