import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageInsets } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

/** Adds a back button, which the feed and the hub don't have, as they are tabs. */
export function WithWayBack({ onBack, children }: PropsWithChildren<{ onBack: () => void }>) {
  const { bottom } = usePageInsets();

  return (
    <View style={styles.page}>
      {children}
      <View style={[styles.button, { bottom: bottom + rivuzeSpacing.base }]}>
        <RivuzeDefaultButton size="small" style="primary" title="Close" onPress={onBack} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  button: { position: 'absolute', left: rivuzeSpacing.outsideGutter },
});
