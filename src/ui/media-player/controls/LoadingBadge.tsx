import { StyleSheet, View } from 'react-native';

import { useDeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { frameStyles } from './look';

/** The delay before the spinner shows. */
const DELAY_MS = 300;

/** A spinner that is visible on any picture. Presses go through it. */
export function LoadingBadge() {
  if (!useDeferredTimeRendering(DELAY_MS)) return null;

  return (
    <View style={[frameStyles.centered, styles.layer]}>
      <View style={[frameStyles.disc, styles.disc]}>
        <RivuzeActivityIndicator size={rivuzeSpacing.large} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { pointerEvents: 'none' },
  disc: {
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
