/*
 * Draws the result of one metric: a central figure and, below it, two values side by side. compare
 * turns the raw data into one common shape, so the drawing code doesn't need to know which kind of
 * comparison it shows. ChangeFigure then draws the central figure, and Value draws each side in a
 * size that depends on its rank, its length and the screen.
 */
import { StyleSheet, View } from 'react-native';

import { getString, type ProgramMetric, type ProgramsStringKey } from '#programs/base';
import { UNIT_SYSTEM, type MetricData } from '#programs/data';
import { getNumberLockupFormatByUnit } from '#programs/page-parts';
import { LabSlash, RiDezAdherenceNo, RiDezAdherenceYes } from '#programs/pictures';
import { useSmallScreen } from '#ui/base';
import type { Picture } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ChangeFigure } from './ChangeFigure';
import { ResultCard } from './ResultCard';

const resultMetricsCardTestId = 'result-metrics-card';
const resultMetricsPlaceholderCardTestId = 'result-metrics-placeholder-card';

const MARK_SIZE = 24;

/**
 * One of the two values below the central figure, with its caption and an optional mark beside
 * that caption.
 */
interface Side {
  value?: number;
  labelKey: ProgramsStringKey;
  mark?: Picture;
}

interface Comparison {
  main: Side;
  compared: Side;
  change?: number;
  /** Whether the figure in the middle is an average, and not a change. */
  isAverage?: boolean;
}

/**
 * Compares the program with the time before. Without values from then, it compares done days with
 * others.
 */
function compare(data: MetricData): Comparison {
  // Checked first, so values from before the program win even if all days were done. A baseline of
  // 0 counts as present.
  if (data.baselineAggregateValue !== undefined) {
    return {
      main: { value: data.trialAggregateValue, labelKey: 'ridez_results_lab_avg' },
      compared: { value: data.baselineAggregateValue, labelKey: 'ridez_results_previous_avg' },
      change: data.delta,
    };
  }
  // With every day done there are no other days to compare with, so the sides are the highest and
  // the lowest value, and the middle shows the average.
  if (data.fullAdherence) {
    return {
      main: { value: data.maxAdheredValue, labelKey: 'ridez_results_lab_max' },
      compared: { value: data.minAdheredValue, labelKey: 'ridez_results_lab_min' },
      change: data.trialAggregateValue,
      isAverage: true,
    };
  }
  return {
    main: {
      value: data.trialAdheredDaysAggregateValue,
      labelKey: 'ridez_results_adhered_avg',
      mark: RiDezAdherenceYes,
    },
    compared: {
      value: data.trialNotAdheredDaysAggregateValue,
      labelKey: 'ridez_results_not_adhered_avg',
      mark: RiDezAdherenceNo,
    },
    change: data.deltaByAdherenceStatus,
  };
}

/**
 * Ordered from large to small, because Value uses the number of reasons to shrink as the index.
 */
const SIZES = ['extraLarge', 'large', 'medium'] as const;

interface ValueProps extends Side {
  unit: string;
  isMain?: boolean;
}

function Value({ value, unit, labelKey, mark: Mark, isMain = false }: ValueProps) {
  const lockup = getNumberLockupFormatByUnit(value, unit, UNIT_SYSTEM);
  // On a narrow phone the figures are smaller, or both would break in the middle of a number.
  const isNarrow = useSmallScreen();
  const isLong = lockup.valueUnitPairs.length > 1;
  // Being the compared side, having a second pair such as hours and minutes, and a narrow screen
  // each move one step down. A short main value on a wide screen has index 0 and gets
  // "extraLarge". A long compared value on a narrow one has index 3, which is past the end, and
  // gets "base".
  const size = SIZES[Number(!isMain) + Number(isLong) + Number(isNarrow)];
  return (
    <View style={styles.value}>
      <View style={styles.label}>
        <RivuzeText style={styles.labelText}>{getString(labelKey)}</RivuzeText>
        {Mark && <Mark width={MARK_SIZE} height={MARK_SIZE} />}
      </View>
      <RivuzeNumberLockup {...lockup} size={size ?? 'base'} />
    </View>
  );
}

interface MetricsCardProps {
  loading?: boolean;
  metricData?: MetricData;
  metric?: ProgramMetric;
}

/** Shows how a program has changed one metric. */
export function MetricsCard({ loading = false, metricData, metric }: MetricsCardProps) {
  // Comes before the check for data, since there is none yet while loading.
  if (loading) {
    return (
      <ResultCard testID={resultMetricsPlaceholderCardTestId}>
        <View style={styles.loading}>
          <RivuzeActivityIndicator />
        </View>
      </ResultCard>
    );
  }
  if (!metricData || !metric) return null;

  const { main, compared, change, isAverage } = compare(metricData);
  const { unit } = metricData;
  // Without its main value the card has nothing to say and is left out. A missing change alone
  // doesn't hide it: ChangeFigure then shows "--".
  if (main.value === undefined) return null;
  return (
    <ResultCard
      testID={resultMetricsCardTestId}
      title={
        isAverage ? `${getString('ridez_results_average_string')} ${metric.title}` : metric.title
      }
    >
      <ChangeFigure value={change} unit={unit} hidesArrow={isAverage} />
      <View style={styles.comparison}>
        <Value {...compared} unit={unit} />
        <View style={styles.slash}>
          <LabSlash width={MARK_SIZE} height={MARK_SIZE} />
        </View>
        <Value {...main} unit={unit} isMain />
      </View>
    </ResultCard>
  );
}

const PLACEHOLDER_HEIGHT = 160;

/**
 * The automatic top margin moves the comparison to the bottom of a taller card. The minimum height
 * of a label equals that of a mark, so captions without one take up as much room. The slash sits
 * at the lower edge, beside the figures.
 */
const styles = StyleSheet.create({
  loading: { minHeight: PLACEHOLDER_HEIGHT, justifyContent: 'center' },
  comparison: {
    flexDirection: 'row',
    gap: rivuzeSpacing.small,
    marginTop: 'auto',
  },
  slash: { justifyContent: 'flex-end' },
  // This aligns the captions, even if the figures have two sizes.
  value: { flexShrink: 1, justifyContent: 'space-between', gap: rivuzeSpacing.tiny },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    minHeight: MARK_SIZE,
  },
  labelText: { ...rivuzeFontsV2.capsTiny, flexShrink: 1, color: rivuzeColorsV2.secondaryText },
});
