/*
 * Centres a large activity indicator on the page, but only after 350 ms, so that a load which ends
 * sooner, say after 200 ms, shows no spinner.
 */
import { StyleSheet, View } from 'react-native';

import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';

const SIZE = 150;
/** The spinner only shows after this time. */
const DELAY_MS = 350;

export function PageSpinner() {
  return (
    <View style={styles.centre}>
      <DeferredTimeRendering delayMs={DELAY_MS}>
        <RivuzeActivityIndicator size={SIZE} />
      </DeferredTimeRendering>
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
