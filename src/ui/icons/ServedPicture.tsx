import { Image } from 'react-native';
import { SvgPicture } from '@/platform/SvgPicture';

interface ServedPictureProps {
  /** URL of the picture. Without one, nothing is shown. */
  address?: string;
  size: number;
}

/** A downloaded picture of any format, scaled to fit into a square. */
export function ServedPicture({ address, size }: ServedPictureProps) {
  if (!address) return null;
  if (/\.svg(\?|$)/i.test(address)) return <SvgPicture address={address} size={size} />;
  return <Image source={{ uri: address }} resizeMode="contain" style={{ width: size, height: size }} />;
}
