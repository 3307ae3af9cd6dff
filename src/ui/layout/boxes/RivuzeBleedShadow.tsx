import { type ColorValue, useWindowDimensions } from 'react-native';

import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';

import { FadingBand } from './FadingBand';

const bleedShadow = { color: '#DEECE5', height: 16 } as const;

interface RivuzeBleedShadowProps extends RivuzeBaseProps {
  /** This prop has no visible effect, because the shadow is as wide as the window. */
  width?: number;
  height?: number;
  color?: ColorValue;
}

/** A soft shadow under its children, from one edge of the window to the other. */
export function RivuzeBleedShadow({
  height = bleedShadow.height,
  color = bleedShadow.color,
  children,
  ...baseProps
}: RivuzeBleedShadowProps) {
  const { width } = useWindowDimensions();

  return (
    <RivuzeBaseComponent {...baseProps}>
      {children}
      <FadingBand color={color} width={width} height={height} />
    </RivuzeBaseComponent>
  );
}
