import { StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import { RivuzeAnimatedCircleV4 } from '#ui/numbers';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

interface FitnessAdherenceCircleProps {
  /** The number of workouts that are done. Undefined while it isn't known. */
  adheredWeeks?: number;
  goalWeeks?: number;
}

const WIDTH = 148;
const MISSING = commonStrings.getString('rivuze_null_data_value');

/** A ring that shows the progress to a goal, such as "2/4". */
export const FitnessAdherenceCircle = ({
  adheredWeeks,
  goalWeeks,
}: FitnessAdherenceCircleProps) => (
  <View style={styles.circle}>
    <RivuzeAnimatedCircleV4
      type="brask"
      form="domain-counter-ring"
      size={WIDTH}
      innerRingScore={goalWeeks ? ((adheredWeeks ?? 0) / goalWeeks) * 100 : 0}
    >
      <RivuzeText style={styles.figures}>
        {`${adheredWeeks ?? MISSING}/${goalWeeks ?? MISSING}`}
      </RivuzeText>
      <RivuzeText style={styles.unit}>{getString('fitness_adherence_circle_workouts')}</RivuzeText>
    </RivuzeAnimatedCircleV4>
  </View>
);

const styles = StyleSheet.create({
  circle: { width: WIDTH, alignSelf: 'center', pointerEvents: 'none' },
  figures: { ...rivuzeFontsV2.numberHuge, color: rivuzeColorsV2.coreDark },
  unit: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
});
