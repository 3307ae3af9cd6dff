/*
 * Turns a number of days into a pill with one to three flames and a text. Below the lowest
 * threshold it draws an empty view with the same height and margins instead. It has no state, so
 * the caller must pass the current count.
 */
import { StyleSheet, View } from 'react-native';

import { range } from '#platform/utilities';
import { getString } from '#programs/base';
import { RiDezAdherenceStreakFire } from '#programs/pictures';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** The shortest streak that is shown, in days. */
const ONE_FLAME_THRESHOLD = 3;
const TWO_FLAMES_THRESHOLD = 5;
const THREE_FLAMES_THRESHOLD = 7;

interface AdherenceStreakProps {
  /** The number of consecutive done days. */
  count: number;
  isCompact?: boolean;
}

const HEIGHT = 28;
/**
 * The negative top margin takes 12 off the 32 that the flames would claim. The 20 that remain are
 * less than the pill's 28, so the flames don't stretch it.
 */
const FLAME = { width: 24, height: 32 };
/** How far the flames extend above the pill. */
const RISE = 12;

/**
 * Each threshold that is reached adds a flame: 3 or 4 days give one, 5 or 6 give two, and 7 or
 * more give three.
 */
const countFlames = (count: number) =>
  [ONE_FLAME_THRESHOLD, TWO_FLAMES_THRESHOLD, THREE_FLAMES_THRESHOLD].filter(
    (threshold) => count >= threshold,
  ).length;

/** Shows the streak. Without one, it keeps its place, so that nothing below it moves. */
export function AdherenceStreak({ count, isCompact }: AdherenceStreakProps) {
  // When compact, this is false, which a list of styles ignores.
  const margins = !isCompact && styles.roomy;
  if (count < ONE_FLAME_THRESHOLD) return <View style={[styles.placeholder, margins]} />;

  return (
    <View style={[styles.pill, margins]}>
      <View style={styles.flames}>
        {range(0, countFlames(count)).map((flame) => (
          <RiDezAdherenceStreakFire key={flame} {...FLAME} testID="AdherenceStreakFlame" />
        ))}
      </View>
      <RivuzeText style={styles.text}>{getString('ridez_adherence_streak', { count })}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { height: HEIGHT },
  roomy: { marginVertical: rivuzeSpacing.small },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: rivuzeSpacing.small,
    minHeight: HEIGHT,
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: HEIGHT / 2,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  flames: { flexDirection: 'row', height: FLAME.height, marginTop: -RISE },
  text: { ...rivuzeFontsV2.capsSmall, flexShrink: 1, color: rivuzeColorsV2.coreWhite },
});
