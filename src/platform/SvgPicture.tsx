import { Image, StyleSheet } from 'react-native';
import type { SvgPictureProps } from './interfaces';
import { useReload } from './useReload';

/** An SVG picture from the network. A browser draws it like any other image. */
export function SvgPicture({ address, size }: SvgPictureProps) {
  const { attempt, onError } = useReload();
  return (
    <Image
      key={attempt}
      source={{ uri: address }}
      resizeMode={size === 'fill' ? 'stretch' : 'contain'}
      onError={onError}
      style={size === 'fill' ? StyleSheet.absoluteFill : { width: size, height: size }}
    />
  );
}
