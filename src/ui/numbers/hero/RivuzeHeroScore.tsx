import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IcoInfo } from '#ui/icons';
import {
  rivuzeColorsV2,
  rivuzeFonts,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectNumberForMireoLite,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { PressableFigure } from './PressableFigure';
import { RivuzeBasicScore, type RivuzeBasicScoreProps } from './RivuzeBasicScore';

type RivuzeHeroScoreProps = Pick<
  RivuzeBasicScoreProps,
  | 'score'
  | 'onPress'
  | 'testID'
  | 'scoreBold'
  | 'scoreStyle'
  | 'unitSingular'
  | 'unitPlural'
  | 'unitAccessibilityLabel'
>;

const LARGEST_ROOMY_SCORE = 999;
const LEAST_ROOMY_WIDTH = 160;

/** The score at the top of a landing page. A press explains it. */
export function RivuzeHeroScore({ onPress, scoreStyle, ...props }: RivuzeHeroScoreProps) {
  const [width, setWidth] = useState(0);
  const isCompact = (props.score ?? 0) > LARGEST_ROOMY_SCORE || width < LEAST_ROOMY_WIDTH;

  return (
    <View
      style={styles.container}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <PressableFigure onPress={onPress} style={styles.area}>
        {width > 0 && (
          <RivuzeBasicScore
            {...props}
            controlled
            scoreStyle={[isCompact ? styles.compactScore : styles.score, scoreStyle]}
            unitStyle={[styles.unit, isCompact && styles.compactUnit]}
            afterUnit={
              <View style={styles.icon}>
                <IcoInfo fill={rivuzeColorsV2.core600} width={selectNumberForMireoLite(20, 16)} />
              </View>
            }
          />
        )}
      </PressableFigure>
    </View>
  );
}

const unitFont = selectStyleForMireoLite(
  { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.patchText2 },
  { ...rivuzeFonts.h3, color: rivuzeColorsV2.core700 },
);

const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  area: { maxWidth: '100%' },
  score: {
    ...selectStyleForMireoLite(rivuzeFontsV2.numberHero, rivuzeFonts.hero),
    top: rivuzeSpacing.tiny,
  },
  compactScore: { ...rivuzeFontsV2.numberHuge, top: rivuzeSpacing.small + rivuzeSpacing.tiny },
  unit: unitFont,
  compactUnit: { paddingTop: rivuzeSpacing.base },
  icon: { height: unitFont.lineHeight, justifyContent: 'center' },
});
