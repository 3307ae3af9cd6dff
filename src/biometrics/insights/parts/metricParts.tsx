import { StyleSheet } from 'react-native';

import { isSmallScreen } from '#ui/base';
import { RivuzeNumberLockup, type RivuzeNumberLockupProps } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { InsightSvg } from './InsightSvg';

export type ValueUnitPairs = RivuzeNumberLockupProps['valueUnitPairs'];

const TREND_ICON_SIZE = 12;

interface TrendIconProps {
  imageUri?: string;
  /** What the figure has changed by. */
  change: ValueUnitPairs;
}

/**
 * The arrow that says which way a figure has moved: none where nothing has changed. Without an
 * address it keeps its place.
 */
export function TrendIcon({ imageUri, change }: TrendIconProps) {
  if (change.every(({ value }) => Number(value) === 0)) return null;
  return <InsightSvg imageUri={imageUri} width={TREND_ICON_SIZE} height={TREND_ICON_SIZE} />;
}

function isStringExpectedToBreakMidword(text: string, cutoff: number): boolean {
  return text.split(' ').some((word) => word.length >= cutoff);
}

/** On a small screen, a word of `cutoff` letters is cut off rather than broken. */
export function MetricHeader({ header = '', cutoff }: { header?: string; cutoff: number }) {
  const wouldBreak = isSmallScreen() && isStringExpectedToBreakMidword(header, cutoff);

  return (
    <RivuzeText numberOfLines={wouldBreak ? 1 : 2} ellipsizeMode="tail" style={styles.header}>
      {header}
    </RivuzeText>
  );
}

export function CurrentMetricValueUnitPair(props: { valueUnitPairs: ValueUnitPairs }) {
  return <RivuzeNumberLockup size="medium" {...props} />;
}

export function CompareMetricValueUnitPair(props: { valueUnitPairs: ValueUnitPairs }) {
  return (
    <RivuzeNumberLockup
      size="medium"
      valueTextStyle={styles.grey}
      unitTextStyle={styles.grey}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  header: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core700 },
  grey: { color: rivuzeColorsV2.core700 },
});
