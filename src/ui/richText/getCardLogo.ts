/*
 * Maps a card brand to a bundled logo image. Keys must match exactly, including case: both
 * spellings of Mastercard are listed, but "VISA" isn't, so it gets the logo for unknown cards, as
 * does a missing brand.
 */
import type { ImageSourcePropType } from 'react-native';

const mastercard: ImageSourcePropType = require('@/Assets/Images/stp_card_mastercard.png');

const logos = new Map<string | undefined, ImageSourcePropType>([
  ['mastercard', mastercard],
  ['MASTERCARD', mastercard],
  ['discover', require('@/Assets/Images/stp_card_discover.png')],
  ['jcb', require('@/Assets/Images/stp_card_jcb.png')],
  ['amex', require('@/Assets/Images/stp_card_amex.png')],
  ['cvc_amex', require('@/Assets/Images/stp_card_cvc_amex.png')],
  ['diners', require('@/Assets/Images/stp_card_diners.png')],
  ['visa', require('@/Assets/Images/stp_card_visa.png')],
]);

/** The logo of a payment card's brand. */
export const getCardLogo = (brand?: string): ImageSourcePropType =>
  logos.get(brand) ?? require('@/Assets/Images/stp_card_unknown.png');
