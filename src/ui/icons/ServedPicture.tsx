import { Image } from 'react-native';
import { SvgPicture } from '@/platform/SvgPicture';

interface ServedPictureProps {
  /** Where the marketplace keeps it. Without one there is no picture. */
  address?: string;
  size: number;
}

/** A picture of any kind, as large as it can be in a square. */
export function ServedPicture({ address, size }: ServedPictureProps) {
  if (!address) return null;
  if (/\.svg(\?|$)/i.test(address)) return <SvgPicture address={address} size={size} />;
  return <Image source={{ uri: address }} resizeMode="contain" style={{ width: size, height: size }} />;
}
