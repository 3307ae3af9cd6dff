import TrendingDown from 'lucide-react-native/icons/trending-down';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import { StyleSheet, View } from 'react-native';

import { wrapSvgWithColor } from '#ui/icons';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { Score } from '../../base/records';
import { braskLocalization } from '../../strings';

const MetricTrendUp = wrapSvgWithColor(TrendingUp, rivuzeColorsV2.brand600);
const MetricTrendDown = wrapSvgWithColor(TrendingDown, rivuzeColorsV2.core700);

const SIZES = {
  base: { arrow: 12, gap: rivuzeSpacing.micro },
  medium: { arrow: 14, gap: rivuzeSpacing.tiny },
  large: { arrow: 16, gap: rivuzeSpacing.small },
};

export type TrendSize = keyof typeof SIZES;

export interface MetricTrendProps {
  newScore: number;
  /** The earlier score. Without one, there is no trend. */
  prevScore: Score;
  arrowSize: TrendSize;
  /** The default is "base". */
  numberSize?: TrendSize;
  /** The number beside the arrow. "delta" is the change. */
  scoreToDisplay: 'newScore' | 'delta' | 'none';
  marginLeft?: number;
  arrowRightToText?: boolean;
}

/** Shows how a score has changed. If it hasn't, nothing is drawn. */
export function MetricTrend({
  newScore,
  prevScore,
  arrowSize,
  numberSize = 'base',
  scoreToDisplay,
  marginLeft,
  arrowRightToText = false,
}: MetricTrendProps) {
  if (prevScore === null || prevScore === newScore) return null;

  const change = newScore - prevScore;
  const Arrow = change > 0 ? MetricTrendUp : MetricTrendDown;
  const size = SIZES[arrowSize].arrow;
  const gap = Math.max(SIZES[numberSize].gap, SIZES[arrowSize].gap);

  return (
    <View style={[styles.row, arrowRightToText && styles.reversed, { gap, marginLeft }]}>
      <Arrow
        width={size}
        height={size}
        accessibilityLabel={braskLocalization.getString(
          change > 0 ? 'movement_trend_up' : 'movement_trend_down',
        )}
      />
      {scoreToDisplay !== 'none' && (
        <RivuzeNumberLockup
          size={numberSize}
          {...createNumberLockupFormatPropsPercentage(
            scoreToDisplay === 'delta' ? Math.abs(change) : newScore,
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  reversed: { flexDirection: 'row-reverse' },
});
