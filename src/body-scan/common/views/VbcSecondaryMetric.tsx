import { memo } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { createTestIDProp } from '#ui/base';
import {
  type NumberLockupFormatProps,
  RivuzeNumberLockup,
  type RivuzeNumberLockupProps,
} from '#ui/numbers';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

interface VbcSecondaryMetricProps {
  metricLabel: string;
  onPress?: () => void;
  testID?: string;
  numberLockupFormatProps: NumberLockupFormatProps;
  /** The default is "medium". */
  numberLockupSize?: RivuzeNumberLockupProps['size'];
  negative?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  metricLabelStyle?: StyleProp<TextStyle>;
}

/** A value under its name. The name is a link if there is a page for it. */
export const VbcSecondaryMetric = memo(function VbcSecondaryMetric({
  metricLabel,
  onPress,
  testID,
  numberLockupFormatProps,
  numberLockupSize = 'medium',
  negative = false,
  containerStyle,
  metricLabelStyle,
}: VbcSecondaryMetricProps) {
  const labelStyle = [styles.label, metricLabelStyle];
  const valueStyle = negative && styles.negative;

  return (
    // A larger target for fingers. Keyboards and screen readers use the link.
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.column, containerStyle]}
    >
      {onPress ? (
        <RivuzeLinkButton
          type="secondary"
          size="tiny"
          text={metricLabel}
          textStyle={labelStyle}
          testID={testID}
          onPress={onPress}
        />
      ) : (
        <RivuzeText {...createTestIDProp(testID)} style={labelStyle}>
          {metricLabel}
        </RivuzeText>
      )}
      <RivuzeNumberLockup
        {...numberLockupFormatProps}
        size={numberLockupSize}
        valueTextStyle={valueStyle}
        unitTextStyle={valueStyle}
        testID="vbc-secondary-metric-value"
      />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  column: { alignItems: 'flex-end', justifyContent: 'flex-start' },
  label: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.brand700 },
  negative: { color: rivuzeColorsV2.tropical400 },
});
