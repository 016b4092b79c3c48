import { Image } from 'react-native';

export interface SvgPictureProps {
  address: string;
  /** Width and height. */
  size: number;
}

/** An SVG picture from an address. A browser draws those like any other picture. */
export const SvgPicture = ({ address, size }: SvgPictureProps) => (
  <Image source={{ uri: address }} resizeMode="contain" style={{ width: size, height: size }} />
);
