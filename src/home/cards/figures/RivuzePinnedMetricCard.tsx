import { Pressable, StyleSheet, View } from 'react-native';

import { homePageMetrics } from '#home/feed';
import { sanitizeMetricString } from '#platform/metrics';
import { extendsBaseProps } from '#ui/base';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeNumberLockup, type NumberLockupFormatProps } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { CardIcon, type CardIconSource } from '../CardIcon';
import { cardStyles } from '../frame/cardStyles';
import { getMetricUnitLockupProps, type MetricValueAndUnit } from './getMetricUnitLockupProps';

const ICON_SIZE = 20;
const MIN_HEIGHT = 88;
/** "7 h 12 m" just fits a quarter of the screen. */
const MAX_CHARACTERS_AT_FULL_SIZE = 8;

export interface RivuzePinnedMetricCardProps {
  headerAsset?: CardIconSource;
  metricValueAndUnit?: MetricValueAndUnit;
  footerLabel: string;
  /** What a screen reader says instead of the label, when only the icon tells what is measured. */
  spokenLabel?: string;
  onPress?: () => void;
  /** While the tile loads, a known figure stays. If there is none, or it is 0, a bar shows. */
  isLoading?: boolean;
  /** Presses are counted under this name. */
  metricName?: string;
  testID?: string;
}

function toText({ valueUnitPairs }: NumberLockupFormatProps): string {
  return valueUnitPairs.flatMap(({ value, unit }) => (unit ? [value, unit] : value)).join(' ');
}

/** A tile at the top of the feed. It fills the place that it is given. */
export function RivuzePinnedMetricCard(props: RivuzePinnedMetricCardProps) {
  const { metricValueAndUnit: metric = { unit: 'EMPTY' }, footerLabel, onPress, testID } = props;
  const label = props.spokenLabel ?? footerLabel;
  const format = getMetricUnitLockupProps(metric, true);
  const text = toText(format);
  const isWaiting = !!props.isLoading && (metric.unit === 'EMPTY' || !metric.value);

  const spoken = extendsBaseProps({
    accessible: true,
    accessibilityRole: onPress && 'button',
    accessibilityLabel: isWaiting ? label : `${label}, ${text}`,
    testID,
  });
  const content = (
    <>
      <View style={styles.icon}>
        <CardIcon icon={props.headerAsset} size={ICON_SIZE} />
      </View>
      <RivuzeFixedSkeletonLoading
        loading={isWaiting}
        showImmediately
        width={rivuzeSpacing.xl}
        height={rivuzeSpacing.base}
        containerStyle={styles.figure}
      >
        <RivuzeNumberLockup
          {...format}
          size={text.length > MAX_CHARACTERS_AT_FULL_SIZE ? 'small' : 'base'}
          linesOfText={1}
          textProperties={{ adjustsFontSizeToFit: true }}
        />
      </RivuzeFixedSkeletonLoading>
      <RivuzeText numberOfLines={2} style={styles.label}>
        {footerLabel}
      </RivuzeText>
    </>
  );

  function press() {
    const { metricName } = props;
    if (metricName) {
      homePageMetrics.recordCounter('PinnedMetricCardPressed', sanitizeMetricString(metricName));
    }
    onPress?.();
  }

  if (!onPress) {
    return (
      <View {...spoken} aria-busy={props.isLoading} style={styles.tile}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      {...spoken}
      aria-busy={props.isLoading}
      onPress={press}
      style={({ pressed }) => [styles.tile, pressed && cardStyles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    ...rivuzeShadowsV2.shadow100,
    flexGrow: 1,
    minHeight: MIN_HEIGHT,
    alignItems: 'center',
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.micro,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  icon: { minHeight: ICON_SIZE, marginTop: rivuzeSpacing.micro, marginBottom: rivuzeSpacing.small },
  figure: {
    minHeight: rivuzeFontsV2.numberBase.lineHeight,
    maxWidth: '100%',
    justifyContent: 'center',
  },
  label: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.secondaryText, textAlign: 'center' },
});
