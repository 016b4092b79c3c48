/*
 * Draws icons of `SvgIconSelection` inside a `View`, for callers that may have no icon name.
 */
import { type ComponentProps } from 'react';
import { View } from 'react-native';
import { selectionIconSet } from './iconSet';
import { SvgIconSelection } from './SvgIconSelection';

/**
 * Without a third argument, the family is `icomoon`, from the table's metadata.
 */
const Icon = selectionIconSet(SvgIconSelection, require('./fonts/icomoon.ttf'));

type IconProps = ComponentProps<typeof Icon>;

export type SvgIconProps = Pick<IconProps, 'style' | 'color' | 'size' | 'onPress'> & { name?: IconProps['name'] };

/**
 * Without a name, the empty `View` still takes part in the layout.
 */
export const SvgIcon = ({ name, ...props }: SvgIconProps) => <View>{name && <Icon name={name} {...props} />}</View>;
