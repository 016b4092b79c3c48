import { Image } from 'react-native';
import { useReload } from './useReload';

export interface SvgPictureProps {
  address: string;
  /** Width and height. */
  size: number;
}

/** An SVG picture from an address. A browser draws those like any other picture. */
export function SvgPicture({ address, size }: SvgPictureProps) {
  const { attempt, onError } = useReload();
  return (
    <Image
      key={attempt}
      source={{ uri: address }}
      resizeMode="contain"
      onError={onError}
      style={{ width: size, height: size }}
    />
  );
}
