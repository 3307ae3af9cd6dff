import { StyleSheet, View } from 'react-native';

import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { KeepScreenAliveView, RivuzeOOBEScrollingPage } from '#ui/pages';
import { rivuzeDurations } from '#ui/tokens';

const SIZE = 160;

/**
 * Shows that a step of the set-up is running. It keeps the screen on, as the set-up would stop
 * otherwise.
 */
export const OobeActivityIndicator = () => (
  <>
    <KeepScreenAliveView />
    <RivuzeActivityIndicator size={SIZE} />
  </>
);

/** A page that only finds out which page is next. It's usually gone before its spinner shows. */
export function OobeWaitingPage() {
  return (
    <RivuzeOOBEScrollingPage hideHeaderLeft>
      <View style={styles.middle}>
        <DeferredTimeRendering delayMs={rivuzeDurations.layout}>
          <OobeActivityIndicator />
        </DeferredTimeRendering>
      </View>
    </RivuzeOOBEScrollingPage>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
