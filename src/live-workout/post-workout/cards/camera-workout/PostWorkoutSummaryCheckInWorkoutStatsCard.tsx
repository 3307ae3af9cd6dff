import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** A placeholder for a card that the service doesn't send. */
export default function PostWorkoutSummaryCheckInWorkoutStatsCard() {
  return (
    <View style={styles.panel}>
      <RivuzeText style={rivuzeFontsV2.base}>PostWorkoutSummaryCheckInWorkoutStatsCard</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: rivuzeSpacing.outsideGutter, backgroundColor: rivuzeColorsV2.desert300 },
});
