import { StyleSheet, View } from 'react-native';

import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const DELAY_MS = 350;
const SIZE = 128;
const TOP = 120;

interface AlarmFormSpinnerProps {
  isLoading: boolean;
  spinnerText: string;
}

/** A spinner that covers its container. It doesn't show for short work. */
export function AlarmFormSpinner(props: AlarmFormSpinnerProps) {
  if (!props.isLoading) return null;

  return (
    <DeferredTimeRendering delayMs={DELAY_MS}>
      <View style={styles.cover}>
        <RivuzeActivityIndicator size={SIZE} />
        {!!props.spinnerText && (
          <RivuzeText role="status" style={styles.caption}>
            {props.spinnerText}
          </RivuzeText>
        )}
      </View>
    </DeferredTimeRendering>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'space-between',
    paddingTop: TOP,
    paddingBottom: rivuzeSpacing.large,
    backgroundColor: rivuzeColorsV2.primaryBackground,
  },
  caption: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.brandText, textAlign: 'center' },
});
