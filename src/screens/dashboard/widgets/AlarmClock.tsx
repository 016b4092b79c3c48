/*
 * Plays the alarm clock animation from the JSON file beside it in a loop, at 25 by 25.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { LottieAnimation } from '@/platform/LottieAnimation';
import AlarmClockAnimation from './AlarmClockAnimation.json';

export default function AlarmClock(): ReactNode {
  return <LottieAnimation loop still source={AlarmClockAnimation} style={styles.clock} />;
}

const styles = StyleSheet.create({ clock: { width: 25, height: 25 } });
