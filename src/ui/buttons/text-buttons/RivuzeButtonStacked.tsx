import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  capitals,
  disabledOpacity,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectNumberForMireoLite,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { useDebouncedPress } from '../useDebouncedPress';
import { RivuzeButtonTextStandard } from './RivuzeButtonTextStandard';

interface RivuzeButtonStackedProps {
  actionText: string;
  actionOnPress?: () => void;
  actionTestId?: string;
  actionAccessibilityText?: string;
  linkText: string;
  linkOnPress?: () => void;
  linkTestId?: string;
  linkAccessibilityText?: string;
  /** Time in which repeated presses are ignored, for the button and the link separately. */
  debounceDuration?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A main button above a text link. */
export const RivuzeButtonStacked = memo(function RivuzeButtonStacked({
  debounceDuration,
  disabled = false,
  ...props
}: RivuzeButtonStackedProps) {
  const pressLink = useDebouncedPress(props.linkOnPress, debounceDuration);

  return (
    <View style={[styles.stack, props.style]}>
      <RivuzeButtonTextStandard
        title={props.actionText}
        onPress={props.actionOnPress}
        testID={props.actionTestId}
        accessibilityLabel={props.actionAccessibilityText}
        debounceDuration={debounceDuration}
        disabled={disabled}
        buttonStyle={styles.action}
      />
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: props.linkAccessibilityText ?? props.linkText,
          testID: props.linkTestId,
        })}
        disabled={disabled}
        onPress={pressLink}
        hitSlop={rivuzeSpacing.small}
        style={({ pressed }) => [styles.link, (pressed || disabled) && styles.faded]}
      >
        <RivuzeText style={styles.linkText}>{props.linkText}</RivuzeText>
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  stack: { marginTop: rivuzeSpacing.small, marginBottom: rivuzeSpacing.base },
  action: { marginBottom: rivuzeSpacing.small },
  link: {
    alignSelf: 'center',
    marginTop: selectNumberForMireoLite(0, rivuzeSpacing.small),
    padding: rivuzeSpacing.small,
  },
  faded: { opacity: disabledOpacity },
  linkText: {
    ...selectStyleForMireoLite(
      {
        ...rivuzeFontsV2.h4,
        color: rivuzeColorsV2.patchText1,
        // Without the underline, the link would look like a title.
        textDecorationLine: 'underline',
      },
      { ...rivuzeFontsV2.linkBase, ...capitals },
    ),
    textAlign: 'center',
  },
});
