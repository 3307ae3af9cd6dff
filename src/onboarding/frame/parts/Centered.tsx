import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

/** Centers its content in the space that a page's texts leave. */
export function Centered({ children }: PropsWithChildren) {
  return <View style={styles.middle}>{children}</View>;
}

const styles = StyleSheet.create({
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.base,
  },
});
