/*
 * Draws an SVG picture from the network in a square of the given size or, for 'fill', over the
 * whole container. A new `attempt` from `useReload` changes the key, so a fresh `SvgUri` downloads
 * the picture again.
 */
import { StyleSheet, View } from 'react-native';
import { SvgUri } from 'react-native-svg';
import type { SvgPictureProps } from './interfaces';
import { useReload } from './useReload';

export function SvgPicture({ address, size }: SvgPictureProps) {
  const { attempt, onError } = useReload();
  // 'none' stretches the picture to the container's proportions. Otherwise the SVG default
  // applies, which keeps its own.
  const isFilling = size === 'fill';
  return (
    // Keeps the room for the picture: `SvgUri` draws nothing until the picture is downloaded.
    <View style={isFilling ? StyleSheet.absoluteFill : { width: size, height: size }}>
      <SvgUri
        key={attempt}
        uri={address}
        width="100%"
        height="100%"
        preserveAspectRatio={isFilling ? 'none' : undefined}
        style={StyleSheet.absoluteFill}
        onError={onError}
      />
    </View>
  );
}
