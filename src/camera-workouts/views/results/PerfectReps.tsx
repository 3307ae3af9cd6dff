import Equal from 'lucide-react-native/icons/equal';
import TrendingDown from 'lucide-react-native/icons/trending-down';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import { StyleSheet, View } from 'react-native';

import { aiwLocalization } from '#camera-workouts/strings';
import type { WorkoutsAIMovementsTrend } from '#platform/health-data';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeNumberLockup } from '#ui/numbers';
import { rivuzeSpacing, subjectColors } from '#ui/tokens';

import { Figure } from './Figure';

const MARKS = {
  Improvement: {
    Mark: wrapSvgWithColor(TrendingUp, subjectColors.activity),
    label: aiwLocalization('CONGRATULATIONS_TREND_IMPROVED'),
  },
  Deterioration: {
    Mark: wrapSvgWithColor(TrendingDown, subjectColors.activity),
    label: aiwLocalization('CONGRATULATIONS_TREND_DETERIORATED'),
  },
  NoChange: {
    Mark: wrapSvgWithColor(Equal, subjectColors.activity),
    label: aiwLocalization('CONGRATULATIONS_TREND_UNCHANGED'),
  },
  NoPreviousData: undefined,
};

interface PerfectRepsProps {
  /** The percentage of repetitions in good form. */
  perfectReps?: number;
  trend?: WorkoutsAIMovementsTrend;
}

export function PerfectReps({ perfectReps = 0, trend = 'NoPreviousData' }: PerfectRepsProps) {
  const mark = MARKS[trend];

  return (
    <Figure caption={aiwLocalization('CONGRATULATIONS_GOOD_FORM')}>
      <View style={styles.column}>
        {mark && <mark.Mark width={rivuzeSpacing.base} accessibilityLabel={mark.label} />}
        <RivuzeNumberLockup size="large" valueUnitPairs={[{ value: `${perfectReps}%` }]} />
      </View>
    </Figure>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
});
