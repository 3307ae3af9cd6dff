import { type ReactNode, useEffect } from 'react';
import { Animated, ScrollView, StatusBar, StyleSheet, useAnimatedValue, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import type { Picture } from '#ui/icons';
import { easeTo } from '#ui/layout';
import { disabledOpacity, rivuzeColorsV2 } from '#ui/tokens';

import { usePageInsets } from '../frame/usePageInsets';

interface RivuzeLivePageContentWrapperProps {
  /** A picture that covers the whole area. Texts on it are white. */
  backgroundImage?: Picture;
  /** Whether to fill the page. By default, it's as high as its children. */
  fullpage?: boolean;
  /** Whether to dim the picture. The children stay visible, and explain the wait. */
  loading?: boolean;
  children?: ReactNode;
}

/** The dark background of a live page, with its children in the middle. */
export function RivuzeLivePageContentWrapper(props: RivuzeLivePageContentWrapperProps) {
  const { backgroundImage: Background, fullpage = false, loading = false, children } = props;
  const { top, bottom } = usePageInsets();
  const isFocused = useIsPageFocused();

  const brightness = loading ? disabledOpacity : 1;
  const opacity = useAnimatedValue(brightness);
  useEffect(() => {
    const fade = easeTo(opacity, brightness);
    fade.start();
    return () => fade.stop();
  }, [opacity, brightness]);

  return (
    <View aria-busy={loading} style={[styles.ground, fullpage && styles.filling]}>
      {fullpage && isFocused && <StatusBar barStyle="light-content" />}
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        {Background && (
          <Background width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
        )}
      </Animated.View>
      {fullpage ? (
        <ScrollView
          alwaysBounceVertical={false}
          style={{ marginTop: top }}
          contentContainerStyle={[styles.centred, { paddingBottom: bottom }]}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={styles.centred}>{children}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: rivuzeColorsV2.coreDark },
  filling: { flex: 1 },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
