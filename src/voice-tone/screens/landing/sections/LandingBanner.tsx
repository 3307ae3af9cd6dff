import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeBanner } from '#ui/banners';
import { rivuzeSpacing } from '#ui/tokens';

/** A banner with a margin below it. */
export const LandingBanner = (props: ComponentProps<typeof RivuzeBanner>) => (
  <View style={styles.distance}>
    <RivuzeBanner {...props} />
  </View>
);

const styles = StyleSheet.create({ distance: { marginBottom: rivuzeSpacing.base } });
