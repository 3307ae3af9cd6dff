/*
 * Draws the animated waiting page on which four sentences appear in turn, with a check mark after
 * each. One animation sequence drives all rows through their own opacity and cover position. When
 * it has run to its end, the caller is told through `onFinishAnimation`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import { IcoDoneWhite } from '#ui/icons';
import { easeTo } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { BobbingDotsPage } from '../pages/BobbingDotsPage';

/**
 * A row takes 1500 ms to fade in and 500 ms to uncover its mark, so the four rows take 4 × 2000 =
 * 8000 ms. The test of the loading screen relies on this sum.
 */
const FADE_MS = 1500;
const SLIDE_MS = 500;
/**
 * This is wider than the mark of 20, so the cover has left the clipped box well before its slide
 * ends.
 */
const SLIDE_WIDTH = 100;
const MARK_SIZE = 20;

const SENTENCES = [
  'intake_loading_page_first_sentence',
  'intake_loading_page_second_sentence',
  'intake_loading_page_third_sentence',
  'intake_loading_page_fourth_sentence',
] as const;

interface AnimationProps {
  onFinishAnimation: () => void;
}

/** One sentence after the other appears, and gets its check mark. */
function FadingText({ onFinishAnimation }: AnimationProps) {
  // The state initializer creates the animated values once. Values made anew on each render would
  // lose their progress, and the changed `rows` would restart the effect.
  const [rows] = useState(() =>
    SENTENCES.map((sentence) => ({
      sentence,
      opacity: new Animated.Value(0),
      /** The position of the cover that slides off the check mark. */
      offset: new Animated.Value(0),
    })),
  );

  // The effect can call the latest callback without depending on it, so a parent that passes a new
  // function on each render doesn't restart the sequence.
  const finish = useEffectEvent(onFinishAnimation);
  useEffect(() => {
    // `flatMap` puts the fade and the slide of a row next to each other, so a row gets its mark
    // before the following sentence starts to appear.
    const sequence = Animated.sequence(
      rows.flatMap(({ opacity, offset }) => [
        easeTo(opacity, 1, FADE_MS),
        easeTo(offset, SLIDE_WIDTH, SLIDE_MS),
      ]),
    );
    // The callback also runs when the page closes, with `finished` false.
    sequence.start(({ finished }) => finished && finish());
    return () => sequence.stop();
  }, [rows]);

  return (
    <View style={styles.rows}>
      {rows.map(({ sentence, opacity, offset }) => (
        <View key={sentence} style={styles.row}>
          <Animated.View style={[styles.sentence, { opacity }]}>
            <RivuzeText style={styles.sentenceText}>{getString(sentence)}</RivuzeText>
          </Animated.View>
          <View style={styles.mark}>
            <IcoDoneWhite width={MARK_SIZE} height={MARK_SIZE} color={colors.coreWhite} />
            <Animated.View style={[styles.cover, { transform: [{ translateX: offset }] }]} />
          </View>
        </View>
      ))}
    </View>
  );
}

/** Shows while a plan is made, from "BETA 3" on. */
export const LoadingPageBeta3 = ({ onFinishAnimation }: AnimationProps) => (
  <BobbingDotsPage
    title={getString('intake_loading_page_title')}
    titleStyle={styles.title}
    rise={36}
  >
    <FadingText onFinishAnimation={onFinishAnimation} />
  </BobbingDotsPage>
);

/**
 * `overflow: 'hidden'` on `mark` is what makes the cover vanish as it slides. Without it, the
 * cover would move visibly across the row.
 */
const styles = StyleSheet.create({
  // Small phones have less room than these margins need.
  title: { minWidth: 150, marginHorizontal: 120 },
  rows: { alignSelf: 'stretch', gap: spacing.base, paddingHorizontal: spacing.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.base },
  sentence: { flex: 1 },
  sentenceText: { ...fonts.base, color: colors.coreWhite },
  mark: { width: MARK_SIZE, height: MARK_SIZE, overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.coreDark },
});
