import { StyleSheet } from 'react-native';

import { isSmallScreen } from '#ui/base';
import { RivuzeNumberLockup, type RivuzeNumberLockupProps } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { getString } from '../report/strings';
import { InsightSvg } from './InsightSvg';

export type ValueUnitPairs = RivuzeNumberLockupProps['valueUnitPairs'];

const TREND_ICON_SIZE = 12;

const ZERO = /^0+(\.0+)?$/;

export const isUnchanged = (change: ValueUnitPairs): boolean =>
  change.length > 0 && change.every(({ value }) => ZERO.test(String(value)));

interface MetricChangeProps extends Omit<RivuzeNumberLockupProps, 'valueUnitPairs'> {
  /**
   * The address of the arrow that shows which way a figure has moved. Without it, the place stays
   * empty.
   */
  imageUri?: string;
  /** How much the figure has changed. */
  change: ValueUnitPairs;
}

/**
 * How much a figure has changed. If it hasn't, words say so: a lone "0 min" would look like the
 * figure itself.
 */
export function MetricChange({ imageUri, change, ...lockup }: MetricChangeProps) {
  if (isUnchanged(change)) {
    return <RivuzeText style={styles.unchanged}>{getString('metric_unchanged')}</RivuzeText>;
  }
  return (
    <>
      <InsightSvg imageUri={imageUri} width={TREND_ICON_SIZE} height={TREND_ICON_SIZE} />
      <RivuzeNumberLockup valueUnitPairs={change} {...lockup} />
    </>
  );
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
  unchanged: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, flexShrink: 1 },
  header: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core700 },
  grey: { color: rivuzeColorsV2.core700 },
});
