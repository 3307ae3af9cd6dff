import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getMetricUnitLockupProps, type MetricValueAndUnit } from './getMetricUnitLockupProps';

export interface RivuzeDomainHubMetricProps {
  label: string;
  data?: MetricValueAndUnit;
  /** A text under the figure, or in its place. */
  textData?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

/** One figure of a hub card, under its label. */
export function RivuzeDomainHubMetric(props: RivuzeDomainHubMetricProps) {
  const { label, data, textData, onPress, style } = props;
  const content = (
    <>
      <RivuzeText numberOfLines={2} style={styles.label}>
        {label}
      </RivuzeText>
      {data && <RivuzeNumberLockup size="base" {...getMetricUnitLockupProps(data)} />}
      {textData}
    </>
  );

  if (!onPress) {
    return (
      <View {...extendsBaseProps(props)} style={[styles.column, style]}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'button', ...props })}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.column, style, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // In a row, the figures share a line though one label takes two.
  column: { alignItems: 'center', justifyContent: 'flex-end', gap: rivuzeSpacing.tiny },
  label: {
    ...rivuzeFontsV2.capsTiny,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
  pressed: { opacity: disabledOpacity },
});
