import { useId } from 'react';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

import { RivuzeBaseComponent, useSafeWindowDimensions, type RivuzeBaseProps } from '#ui/base';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** The light end is the feed's own tint, in both looks. */
const { alternateBackground: LIGHT, brand150: DARK } = rivuzeColorsV2;

interface ShadowProps {
  width: number;
  height: number;
  /** Both patterns go from the top down. */
  pattern: 'light-to-dark' | 'dark-to-light';
}

function Shadow({ width, height, pattern }: ShadowProps) {
  // In a browser all drawings share their ids, and a hidden page's gradient paints nothing.
  const id = `shade-${useId().replace(/\W/g, '')}`;
  const [top, bottom] = pattern === 'light-to-dark' ? [LIGHT, DARK] : [DARK, LIGHT];

  return (
    <Svg width={width} height={height} aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={top} />
          <Stop offset="1" stopColor={bottom} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Svg>
  );
}

/** A soft shade above and below a card. It is all the space between two cards. */
export function RivuzeFeedShadow({
  width,
  height = rivuzeSpacing.base,
  children,
  ...baseProps
}: RivuzeBaseProps & Partial<Pick<ShadowProps, 'width' | 'height'>>) {
  const safeWindow = useSafeWindowDimensions();
  const size = { width: width ?? safeWindow.width, height };

  return (
    <RivuzeBaseComponent {...baseProps}>
      <Shadow {...size} pattern="light-to-dark" />
      {children}
      <Shadow {...size} pattern="dark-to-light" />
    </RivuzeBaseComponent>
  );
}
