/*
 * Lays out the hero card for periods of several nights, with the average score on the left and the
 * figures that explain it on the right. Average time asleep is shown for both kinds of period. The
 * type field then decides between the best night of a month and the two further averages of a
 * week.
 */
import { createNumberLockupFormatPropsScore, RivuzeHeroCardLayout } from '#ui/numbers';

import { sleepLocalization } from '../../../strings';
import { HeroDuration, HeroFigure } from './HeroFigure';
import { SleepScoreRing } from './SleepScoreRing';

const { getString } = sleepLocalization;

interface SeveralNights {
  uniqueTimeWindowIdentifier: string;
  averageScore: number | null;
  averageTimeAsleep: number | null;
  onPressScore: () => void;
  onPressTimeAsleep: () => void;
}

interface WeekProps extends SeveralNights {
  /**
   * Tells the two kinds of props apart. Checking it narrows the union, so the week's fields can't
   * be read for a month.
   */
  type: 'Week';
  averageTimeToFallAsleep: number | null;
  averageTimeAwake: number | null;
  onPressTimeToSleep: () => void;
  onPressTimeAwake: () => void;
}

interface MonthProps extends SeveralNights {
  type: 'Month';
  bestNightScore: number | null;
  onPressBestNight: () => void;
}

function BestNight({ bestNightScore: score, onPressBestNight }: MonthProps) {
  // Compares with null and not by truthiness, so a score of 0 would still count as known and could
  // be opened.
  const isKnown = score !== null;
  // A known score of 96 is spoken as "Best night, 96. Opens that night". Without a score the hint
  // is left out along with the press handler, so nobody is told of a night that can't be opened.
  return (
    <HeroFigure
      title="sleep_landing_hero_best_night"
      format={createNumberLockupFormatPropsScore(score)}
      spoken={
        isKnown
          ? `${score}. ${getString('sleep_landing_hero_best_night_accessibility_hint')}`
          : getString('sleep_score_no_data_accessibility_label')
      }
      onPress={isKnown ? onPressBestNight : undefined}
    />
  );
}

/**
 * Spreading props into BestNight below type-checks only because the check on type comes first.
 */
export function WeekMonthYearHeroCard(props: WeekProps | MonthProps) {
  return (
    <RivuzeHeroCardLayout
      leftContent={
        <SleepScoreRing
          isAverage
          score={props.averageScore}
          uniqueTimeWindowIdentifier={props.uniqueTimeWindowIdentifier}
          onPress={props.onPressScore}
        />
      }
      rightContent={
        <>
          <HeroDuration
            isAverage
            name="time_asleep"
            milliseconds={props.averageTimeAsleep}
            onPress={props.onPressTimeAsleep}
          />
          {props.type === 'Month' ? (
            <BestNight {...props} />
          ) : (
            <>
              <HeroDuration
                isAverage
                name="time_to_fall_asleep"
                milliseconds={props.averageTimeToFallAsleep}
                onPress={props.onPressTimeToSleep}
              />
              <HeroDuration
                isAverage
                name="time_awake"
                milliseconds={props.averageTimeAwake}
                onPress={props.onPressTimeAwake}
              />
            </>
          )}
        </>
      }
    />
  );
}
