import { useLayoutEffect } from 'react';
import { Animated, StyleSheet, useAnimatedValue, type ViewProps } from 'react-native';

import { easeTo } from '#ui/layout';

/** These props keep a browser's keyboard focus out. */
const OUT_OF_REACH = { 'aria-hidden': true, inert: true };

/** Content that keeps its place while loading, invisible and inactive, and then fades in. */
export function LoadedContent({ loading, style, ...rest }: ViewProps & { loading: boolean }) {
  const opacity = useAnimatedValue(0);

  useLayoutEffect(() => {
    if (loading) {
      opacity.setValue(0);
      return undefined;
    }

    const fade = easeTo(opacity, 1);
    fade.start();
    return () => fade.stop();
  }, [loading, opacity]);

  return (
    <Animated.View
      {...rest}
      {...(loading && OUT_OF_REACH)}
      style={[style, loading && styles.untouchable, { opacity }]}
    />
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
