import type { Ref } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

import { extendsBaseProps, RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  disabledOpacity,
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { hasFixedHeight, slopAboveAndBelow } from '../measures';

/** An option's text. Its `value` is only for the caller: a press reports the index. */
export type SegmentOption = string | { title: string; value?: unknown; testID?: string };

export interface SegmentProps {
  options: readonly SegmentOption[];
  selectedIndex?: number;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonSelectedStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textSelectedStyle?: StyleProp<TextStyle>;
}

interface RivuzeTextSegmentedControlProps extends SegmentProps, Omit<RivuzeBaseProps, 'children'> {
  onOptionIndexSelected?: (index: number) => void;
  /** Whether the corners are less round. */
  lowerBorderRadius?: boolean;
  /** The ref of the selected segment. */
  ref?: Ref<ViewInstance>;
}

const HEIGHT = rivuzeSpacing.large;
const RIM = rivuzeSpacing.micro;
const SLOP = slopAboveAndBelow(HEIGHT);

/** A few texts side by side, of which the selected one is raised. */
export function RivuzeTextSegmentedControl({ ref, ...props }: RivuzeTextSegmentedControlProps) {
  const { options, selectedIndex, onOptionIndexSelected, buttonStyle } = props;
  const corners = props.lowerBorderRadius ? lowerCorners : roundCorners;
  const height = !hasFixedHeight(buttonStyle) && styles.height;

  return (
    <RivuzeBaseComponent
      accessibilityRole="tablist"
      {...props}
      containerStyle={[styles.track, corners.track, props.containerStyle]}
    >
      {options.map((option, index) => {
        const { title, testID } = typeof option === 'string' ? { title: option } : option;
        const isSelected = index === selectedIndex;

        return (
          <Pressable
            key={index}
            ref={isSelected ? ref : undefined}
            {...extendsBaseProps({ accessibilityRole: 'tab', accessibilityLabel: title, testID })}
            aria-selected={isSelected}
            onPress={() => onOptionIndexSelected?.(index)}
            hitSlop={SLOP}
            style={({ pressed }) => [
              styles.segment,
              height,
              corners.segment,
              buttonStyle,
              isSelected && [styles.selected, props.buttonSelectedStyle],
              pressed && !isSelected && styles.pressed,
            ]}
          >
            <RivuzeText
              numberOfLines={1}
              style={[
                styles.title,
                props.textStyle,
                isSelected && [styles.selectedTitle, props.textSelectedStyle],
              ]}
            >
              {title}
            </RivuzeText>
          </Pressable>
        );
      })}
    </RivuzeBaseComponent>
  );
}

function cornersOf(radius: number) {
  return StyleSheet.create({
    track: { borderRadius: radius + RIM },
    segment: { borderRadius: radius },
  });
}

const lowerCorners = cornersOf(cornerRadius);
const roundCorners = cornersOf(HEIGHT / 2);

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: RIM, backgroundColor: rivuzeColorsV2.core300 },
  segment: {
    // With `flex: 1` instead, a phone would ignore a caller's `flexBasis: 'auto'`.
    flexGrow: 1,
    flexBasis: 0,
    justifyContent: 'center',
    paddingHorizontal: rivuzeSpacing.tiny,
  },
  height: { minHeight: HEIGHT },
  selected: {
    ...selectStyleForMireoLite(undefined, rivuzeShadowsV2.shadow100),
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  pressed: { opacity: disabledOpacity },
  title: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800, textAlign: 'center' },
  selectedTitle: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brandText },
});
