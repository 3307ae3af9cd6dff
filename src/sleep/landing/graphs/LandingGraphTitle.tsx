import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { biometricPageTitle, type SleepDetailBiometric } from '../figures';

/** A title over a graph, like those of the activity domain. */
export function LandingGraphTitle({ biometric }: { biometric: SleepDetailBiometric }) {
  return (
    <RivuzeText role="heading" aria-level={3} style={styles.title}>
      {biometricPageTitle(biometric)}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.capsBase,
    marginBottom: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
  },
});
