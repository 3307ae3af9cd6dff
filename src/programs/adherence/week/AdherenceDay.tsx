import { Pressable, StyleSheet, View } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  fontsV2,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { AdherenceButton, type AdherenceButtonProps } from './AdherenceButton';
import { getEmptyAdherenceValue } from './getAdherenceValueText';

const adherenceDayValueLabelTestId = 'AdherenceDayQuantity';
const adherenceDayLabelTestId = 'AdherenceDayLabel';

interface AdherenceDayProps extends AdherenceButtonProps {
  valueText: string;
  isAdherenceValueVisible: boolean;
  labelText: string;
  accessibilityLabel: string;
  isDisabled: boolean;
  /** Whether the day's answer is on its way to the service. */
  isSending: boolean;
  onPress: () => void;
}

/**
 * The column is as narrow as a seventh of the phone, so its texts don't grow with the phone's font
 * size.
 */
const FIXED = { maxFontSizeMultiplier: 1 };

/** One day of a week: what was measured, whether it's done, and its name. */
export function AdherenceDay(props: AdherenceDayProps) {
  const { valueText, isSending } = props;

  return (
    <Pressable
      {...extendsBaseProps({
        accessible: true,
        accessibilityRole: 'button',
        accessibilityLabel: props.accessibilityLabel,
      })}
      aria-busy={isSending}
      disabled={props.isDisabled || isSending}
      onPress={props.onPress}
      style={({ pressed }) => [styles.day, (pressed || isSending) && styles.pressed]}
    >
      {props.isAdherenceValueVisible && (
        <View style={styles.value}>
          <RivuzeText
            {...FIXED}
            testID={adherenceDayValueLabelTestId}
            numberOfLines={valueText === getEmptyAdherenceValue() ? 1 : 2}
            style={[styles.text, props.isAdhered && styles.done]}
          >
            {valueText}
          </RivuzeText>
        </View>
      )}
      <AdherenceButton {...props} />
      <RivuzeText
        {...FIXED}
        testID={adherenceDayLabelTestId}
        numberOfLines={1}
        style={[styles.text, props.isToday && styles.today]}
      >
        {props.labelText}
      </RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  day: { flex: 1, alignItems: 'center', gap: rivuzeSpacing.tiny, minHeight: minTouchSize },
  pressed: { opacity: disabledOpacity },
  value: { justifyContent: 'center', minHeight: 2 * rivuzeFontsV2.tiny.lineHeight },
  text: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.secondaryText, textAlign: 'center' },
  done: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brandText },
  today: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.baseText },
});
