import { StyleSheet, View } from 'react-native';

import { aiwLocalization } from '#camera-workouts/strings';
import { IcoPause } from '#ui/icons';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

/** The icon shows that the workout is waiting for the phone. */
export const PauseIcon = () => (
  <View style={styles.sign}>
    <RivuzeText testID="pauseText" style={styles.text}>
      {inCapitals(aiwLocalization('PAUSE'))}
    </RivuzeText>
    <IcoPause testID="pauseIcon" width={60} height={60} />
  </View>
);

const styles = StyleSheet.create({
  sign: { alignItems: 'center' },
  text: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.coreWhite },
});
