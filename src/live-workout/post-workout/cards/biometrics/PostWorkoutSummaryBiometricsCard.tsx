import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** A placeholder for a card that the service doesn't send. */
export default function PostWorkoutSummaryBiometricsCard() {
  return (
    <View style={styles.panel}>
      <RivuzeText style={styles.name}>PostWorkoutSummaryBiometricsCard</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: rivuzeSpacing.outsideGutter, backgroundColor: rivuzeColorsV2.error },
  name: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreWhite },
});
