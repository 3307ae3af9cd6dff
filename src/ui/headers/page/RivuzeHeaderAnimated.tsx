import { createContext, type ReactNode, use } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useSlideAway } from './useSlideAway';

/** Whether a header is part of its container's layout, instead of lying over it. */
export const HeaderTakesRoom = createContext(false);

interface RivuzeHeaderAnimatedProps {
  height: number;
  /** The page's scroll offset. Without it, the header doesn't move. */
  animationValue?: Animated.Value;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** A header at the top of its parent. Touches beside its children go through. */
export function RivuzeHeaderAnimated(props: RivuzeHeaderAnimatedProps) {
  const { height, animationValue, style, testID, children } = props;
  const slide = useSlideAway(animationValue, height);
  const place = use(HeaderTakesRoom) ? styles.inFlow : styles.laidOver;

  return (
    <Animated.View testID={testID} style={[place, style, { height }, slide]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  laidOver: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  inFlow: { alignSelf: 'stretch' },
});
