/*
 * Two lookup tables for the buttons of a card: one turns a colour type into a button type and
 * background, the other turns an action name into an icon. Unknown names give undefined, so the
 * caller has to handle that case.
 */
import type { ComponentProps } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import type { ButtonV2 } from '@/ui/widgets/ButtonV2';

interface Look {
  type: ComponentProps<typeof ButtonV2>['type'];
  backgroundColor: string;
}

/**
 * Undefined is allowed as a key type so that a missing colour type can be looked up without a
 * check. It has no entry.
 */
const looks = new Map<string | undefined, Look>([
  ['outline-primary', { type: 'secondary', backgroundColor: Colors.white }],
  ['flat-success', { type: 'primary', backgroundColor: '#5cb85c' }],
  ['flat-primary', { type: 'primary', backgroundColor: Colors.primaryNew }],
]);

/**
 * One image serves the three actions that lead to an unlock. The paths are literals because the
 * React Native bundler resolves `require` at build time.
 */
const unlock: ImageSourcePropType = require('@/Assets/Images/unlock-icon.png');
const icons = new Map<string, ImageSourcePropType>([
  ['viewResume', require('@/Assets/Images/resume-icon.png')],
  ['viewProfile', require('@/Assets/Images/profile-icon.png')],
  ['sendMessage', require('@/Assets/Images/message-icon.png')],
  ['callCandidate', require('@/Assets/Images/call-icon.png')],
  ['unlockCandidate', unlock],
  ['rechargeToUnlock', unlock],
  ['verifyToUnlock', unlock],
]);

export const getColorTypeCTAMapping = (colorType?: string): Look | undefined => looks.get(colorType);
export const getCTAIcon = (actionName: string): ImageSourcePropType | undefined => icons.get(actionName);
