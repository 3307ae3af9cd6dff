/*
 * Builds the labelled figures that stand beside the score on a hero card. HeroDuration turns
 * milliseconds into a number lockup and a spoken text, then hands both to HeroFigure, which adds
 * the localized title and joins title and text into one accessibility label. What is shown and
 * what is spoken come from the same milliseconds, so the two agree.
 */
import { StyleSheet } from 'react-native';

import {
  type NumberLockupFormatProps,
  RivuzeHeroCardSecondaryContainer,
  RivuzeNumberLockup,
} from '#ui/numbers';

import { sleepLocalization, type SleepStringKey } from '../../../strings';
import {
  createBiometricLockupAccessibilityLabel,
  createSleepSummaryLockupProps,
} from '../../figures';

interface HeroFigureProps {
  title: SleepStringKey;
  format: NumberLockupFormatProps;
  /** What a screen reader says after the title. */
  spoken: string;
  /**
   * Left undefined when there is nothing to open, as BestNight does without a score.
   */
  onPress?: () => void;
  testID?: string;
}

export function HeroFigure({ title, format, spoken, onPress, testID }: HeroFigureProps) {
  const contentTitle = sleepLocalization.getString(title);
  return (
    <RivuzeHeroCardSecondaryContainer
      contentTitle={contentTitle}
      accessibilityLabel={`${contentTitle}, ${spoken}`}
      onPressContent={onPress}
    >
      <RivuzeNumberLockup {...format} size="large" testID={testID} textProperties={TRAILING} />
    </RivuzeHeroCardSecondaryContainer>
  );
}

/**
 * The keys also end the title keys that HeroDuration builds, so a new entry needs a string both
 * with and without "average_".
 */
const TEST_IDS = {
  time_asleep: 'time-asleep-lockup',
  time_to_fall_asleep: 'time-to-fall-asleep-lockup',
  time_awake: 'time-awake-lockup',
};

/** A duration as a screen reader says it: "6 hours and 35 minutes". */
export function describeDuration(milliseconds: number | null): string {
  const [pair] = createSleepSummaryLockupProps(milliseconds, 'SleepDuration').valueUnitPairs;
  return createBiometricLockupAccessibilityLabel(milliseconds, 'SleepDuration', pair);
}

interface HeroDurationProps {
  name: keyof typeof TEST_IDS;
  isAverage?: boolean;
  milliseconds: number | null;
  onPress: () => void;
}

export function HeroDuration({ name, isAverage, milliseconds, onPress }: HeroDurationProps) {
  return (
    <HeroFigure
      title={isAverage ? `sleep_landing_hero_average_${name}` : `sleep_landing_hero_${name}`}
      format={createSleepSummaryLockupProps(milliseconds, 'SleepDuration')}
      spoken={describeDuration(milliseconds)}
      onPress={onPress}
      testID={TEST_IDS[name]}
    />
  );
}

const styles = StyleSheet.create({ trailing: { textAlign: 'right' } });
/**
 * Reads styles while the module loads, so it must stay below it. HeroFigure can stand above both,
 * as it reads TRAILING only when it renders.
 */
const TRAILING = { style: styles.trailing };
