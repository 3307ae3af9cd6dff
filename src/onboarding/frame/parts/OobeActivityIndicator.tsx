import { StyleSheet, View } from 'react-native';

import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeOOBEScrollingPage } from '#ui/pages';
import { rivuzeDurations } from '#ui/tokens';

const SIZE = 160;

export function OobeActivityIndicator() {
  return <RivuzeActivityIndicator size={SIZE} />;
}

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
