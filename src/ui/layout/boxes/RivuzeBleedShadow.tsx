import { type ColorValue, useWindowDimensions } from 'react-native';

import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';

import { FadingBand } from './FadingBand';

const bleedShadow = { color: '#DEECE5', height: 16 } as const;

interface RivuzeBleedShadowProps extends RivuzeBaseProps {
  /** Changes nothing that is seen: the shade is stretched across the window. */
  width?: number;
  height?: number;
  color?: ColorValue;
}

/** A soft shade under its children, from one edge of the window to the other. */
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
