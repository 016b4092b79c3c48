import { SvgUri } from 'react-native-svg';
import type { SvgPictureProps } from './SvgPicture';
import { useReload } from './useReload';

export function SvgPicture({ address, size }: SvgPictureProps) {
  const { attempt, onError } = useReload();
  return <SvgUri key={attempt} uri={address} width={size} height={size} onError={onError} />;
}
