import { Pressable, StyleSheet, View } from 'react-native';

import { IcoInfo } from '#ui/icons';
import { RivuzeAnimatedCircleV4, RivuzeBasicScore, type RingForm } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { Score } from '../../base/records';
import { braskLocalization } from '../../strings';
import { SCORE_RANGE_NAMES, SCORE_RANGE_TABLE, scoreToRange, titleOfRange } from './bands';

export interface BraskHeroScoreProps {
  /** The total score of an assessment. */
  score: Score;
  /** The ring's diameter. By default, the ring is as wide as its place. */
  width?: number;
  /** The score's font size. From 40 on, there is room for a larger word below. */
  scoreFontSize: number;
  circleForm?: RingForm;
  onPressScore?: () => void;
}

const LEAST_ROOMY_FONT = 40;
const ICON_SIZE = 16;

const onWhite = { backgroundColor: rivuzeColorsV2.coreWhite };

/** The ring's colors, by what the score means. */
const RING_BANDS = [
  ...SCORE_RANGE_NAMES.map((name) => {
    const { MAX, GRADIENT_END_COLOR } = SCORE_RANGE_TABLE[name];
    return { ...onWhite, scoreCutoff: MAX, percentage: MAX, stripColor: GRADIENT_END_COLOR };
  }),
  { ...onWhite, percentage: 100, stripColor: SCORE_RANGE_TABLE.RANGE_5.GRADIENT_END_COLOR },
];

/** Shows the movement score in its ring, with a word for what it means. */
export function BraskHeroScore(props: BraskHeroScoreProps) {
  const { score, scoreFontSize, onPressScore } = props;
  const range = scoreToRange(score);
  const isRoomy = scoreFontSize >= LEAST_ROOMY_FONT;

  return (
    <RivuzeAnimatedCircleV4
      type="brask"
      scoreConfigs={RING_BANDS}
      form={props.circleForm ?? 'domain-counter-ring'}
      size={props.width}
      innerRingScore={score ?? 0}
    >
      <Pressable
        role={onPressScore ? 'button' : undefined}
        aria-label={braskLocalization.getString('movement_score_accessibility', {
          score: score ?? braskLocalization.getString('movement_unknown_score'),
        })}
        testID="brask-hero-score"
        disabled={!onPressScore}
        onPress={onPressScore}
        style={({ pressed }) => [styles.area, pressed && styles.pressed]}
      >
        <RivuzeBasicScore
          controlled
          score={score}
          scoreStyle={{ fontSize: scoreFontSize, lineHeight: Math.round(scoreFontSize * 1.15) }}
        />
        {range && (
          <View style={styles.meaning}>
            <RivuzeText
              numberOfLines={1}
              maxFontSizeMultiplier={1}
              style={[styles.word, isRoomy && styles.largeWord]}
            >
              {titleOfRange(range)}
            </RivuzeText>
            {isRoomy && onPressScore && (
              <IcoInfo width={ICON_SIZE} height={ICON_SIZE} color={rivuzeColorsV2.core600} />
            )}
          </View>
        )}
      </Pressable>
    </RivuzeAnimatedCircleV4>
  );
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '80%',
    height: '80%',
    borderRadius: '50%',
  },
  pressed: { opacity: disabledOpacity },
  meaning: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.tiny },
  word: { ...rivuzeFontsV2.tiny, flexShrink: 1, color: rivuzeColorsV2.core800 },
  largeWord: rivuzeFontsV2.small,
});
