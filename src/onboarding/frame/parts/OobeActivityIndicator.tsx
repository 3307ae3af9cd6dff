import { StyleSheet, View } from 'react-native';

import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { KeepScreenAliveView, RivuzeOOBEScrollingPage } from '#ui/pages';
import { rivuzeDurations } from '#ui/tokens';

const SIZE = 160;

/** A step of the set-up is at work. It would stand still with the screen off, so that stays on. */
export const OobeActivityIndicator = () => (
  <>
    <KeepScreenAliveView />
    <RivuzeActivityIndicator size={SIZE} />
  </>
);

/** A page that only finds out where to go. Mostly it is gone before its spinner shows. */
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
