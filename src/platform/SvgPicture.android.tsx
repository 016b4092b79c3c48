import { StyleSheet } from 'react-native';
import { SvgUri } from 'react-native-svg';
import type { SvgPictureProps } from './interfaces';
import { useReload } from './useReload';

export function SvgPicture({ address, size }: SvgPictureProps) {
  const { attempt, onError } = useReload();
  const isFilling = size === 'fill';
  const length = isFilling ? '100%' : size;
  return (
    <SvgUri
      key={attempt}
      uri={address}
      width={length}
      height={length}
      preserveAspectRatio={isFilling ? 'none' : undefined}
      style={isFilling && StyleSheet.absoluteFill}
      onError={onError}
    />
  );
}
