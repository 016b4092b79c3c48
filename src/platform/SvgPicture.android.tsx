import { SvgUri } from 'react-native-svg';
import type { SvgPictureProps } from './SvgPicture';

export const SvgPicture = ({ address, size }: SvgPictureProps) => (
  <SvgUri uri={address} width={size} height={size} onError={() => {}} />
);
