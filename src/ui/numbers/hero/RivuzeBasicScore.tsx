import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { inCapitals, platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { formatFigure, isFigure, type Measured, roundFigure } from '../figures';
import { PressableFigure } from './PressableFigure';

export interface RivuzeBasicScoreProps {
  score?: Measured;
  unitSingular?: string;
  unitPlural?: string;
  scoreStyle?: StyleProp<TextStyle>;
  scoreBold?: boolean;
  scoreLayoutStyle?: StyleProp<TextStyle>;
  unitStyle?: StyleProp<TextStyle>;
  unitLayoutStyle?: StyleProp<TextStyle>;
  unitAccessibilityLabel?: string;
  /** An element after the unit, on the same line. */
  afterUnit?: ReactNode;
  /** The test id. Its parts have this with "-score" and "-unit". */
  testID?: string;
  /** Whether the parent handles presses. */
  controlled?: boolean;
  onPress?: () => void;
}

const { getString } = platformLocalization;

/**
 * The limit for the phone's text size, because the ring around the figure doesn't grow, and the
 * figure is already large.
 */
const MOST_TEXT_GROWTH = 1.2;

/** A whole number with its unit below. */
export function RivuzeBasicScore(props: RivuzeBasicScoreProps) {
  const { score, testID } = props;
  const hasScore = isFigure(score);
  const shown = hasScore ? formatFigure(score) : getString('rivuze_null_data_no_space_value');
  const isOne = hasScore && Math.abs(roundFigure(score)) === 1;
  const unit = isOne ? props.unitSingular : props.unitPlural;

  return (
    <PressableFigure
      testID={testID}
      onPress={props.controlled ? undefined : props.onPress}
      style={styles.block}
    >
      <RivuzeText
        testID={testID && `${testID}-score`}
        accessibilityLabel={
          hasScore ? shown : getString('rivuze_null_data_value_accessibility_label')
        }
        numberOfLines={1}
        maxFontSizeMultiplier={MOST_TEXT_GROWTH}
        style={[
          styles.score,
          !hasScore && styles.missing,
          props.scoreStyle,
          props.scoreBold && styles.bold,
          props.scoreLayoutStyle,
        ]}
      >
        {shown}
      </RivuzeText>
      <View style={styles.unitLine}>
        {!!unit && (
          <RivuzeText
            testID={testID && `${testID}-unit`}
            accessibilityLabel={props.unitAccessibilityLabel ?? unit}
            numberOfLines={1}
            maxFontSizeMultiplier={MOST_TEXT_GROWTH}
            style={[styles.unit, props.unitStyle, props.unitLayoutStyle]}
          >
            {inCapitals(unit)}
          </RivuzeText>
        )}
        {props.afterUnit}
      </View>
    </PressableFigure>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
  score: { ...rivuzeFontsV2.numberHero, maxWidth: '100%', color: rivuzeColorsV2.coreDark },
  missing: { color: rivuzeColorsV2.core700 },
  bold: { fontFamily: fontsV2.orlenDisplay.bold },
  unitLine: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: rivuzeSpacing.tiny,
    maxWidth: '100%',
  },
  unit: {
    ...selectStyleForMireoLite(
      { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.patchText2 },
      // This color is for a ring's colored background.
      { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.core800 },
    ),
    flexShrink: 1,
    marginTop: -rivuzeSpacing.tiny,
  },
});
