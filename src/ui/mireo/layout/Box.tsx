import { View, type ViewProps, type ViewStyle } from 'react-native';

/** The number of points in one step of `padding` and `space`. */
const STEP = 4;

const PLACES = {
  left: 'flex-start',
  top: 'flex-start',
  center: 'center',
  right: 'flex-end',
  bottom: 'flex-end',
} as const;

export interface BoxProps extends ViewProps {
  padding?: number;
  paddingX?: number;
  paddingY?: number;
  /** The space between the children. */
  space?: number;
  horizontal?: boolean;
  /** The alignment across the direction of the children. */
  align?: keyof typeof PLACES;
  alignX?: 'left' | 'center' | 'right' | 'between';
  alignY?: 'top' | 'center' | 'bottom' | 'between';
  /** Makes the box take the remaining space. */
  flex?: 'fluid';
  height?: 'fluid';
}

const steps = (count: number | undefined) => count && count * STEP;

export function Box({
  padding,
  paddingX,
  paddingY,
  space,
  horizontal,
  align,
  alignX,
  alignY,
  flex,
  height,
  style,
  ...view
}: BoxProps) {
  const along = horizontal ? alignX : alignY;
  const across = (horizontal ? alignY : alignX) ?? align;
  const layout: ViewStyle = {
    flexDirection: horizontal ? 'row' : 'column',
    justifyContent: along === 'between' ? 'space-between' : along && PLACES[along],
    alignItems: across === 'between' ? undefined : across && PLACES[across],
    paddingHorizontal: steps(paddingX ?? padding),
    paddingVertical: steps(paddingY ?? padding),
    gap: steps(space),
    flex: (flex ?? height) ? 1 : undefined,
  };

  return <View {...view} style={[layout, style]} />;
}
