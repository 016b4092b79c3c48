import { SvgPicture } from '@/platform/SvgPicture';
import { Config } from '@/settings';

interface ServedIconProps {
  name: string;
  /** Width and height. "fill" stretches the icon over its container. */
  size: number | 'fill';
}

/** An icon that is downloaded from the static-content service, by its file name without extension. */
export const ServedIcon = ({ name, size }: ServedIconProps) => (
  <SvgPicture address={`${Config.STATIC_CONTENT_URL}/employer/assets/img/${name}.svg`} size={size} />
);
