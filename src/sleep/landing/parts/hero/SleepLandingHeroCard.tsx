/*
 * Picks the hero card that fits the granularity of the time window and feeds it plain values. Each
 * feature is first unwrapped to its value or null, so the cards below never handle a feature
 * status. A day goes to DayHeroCard, a week or a month to WeekMonthYearHeroCard, and another
 * granularity gets no card. SleepLandingHeroCard then puts padding around whatever was chosen.
 */
import { StyleSheet, View } from 'react-native';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import type { TimeWindow } from '#platform/relative-time';
import { rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization } from '../../../strings';
import type { SleepLandingDataProps } from '../../period';
import { DayHeroCard } from './DayHeroCard';
import { WeekMonthYearHeroCard } from './WeekMonthYearHeroCard';

type Amount = SleepLandingDataProps['amountValues']['SleepScore'];

interface SleepLandingHeroCardProps {
  /** Its granularity decides which card shows. */
  timeWindow: TimeWindow;
  /**
   * For a week or a month, this and the three amounts below are shown as averages.
   */
  sleepScoreFeature: Amount;
  timeAsleepFeature: Amount;
  timeToFallAsleepFeature: Amount;
  timeAwakeFeature: Amount;
  /**
   * Unlike the amounts, its value is an object that holds the score in its own value field. Only
   * the month card reads it.
   */
  bestSleepScoreFeature: SleepLandingDataProps['bestSleepScore'];
  isSimplifiedSleep: boolean;
  /** The night is worked out again, after an edit. */
  isSleepLandingHeroCardSleepProcessing: boolean;
  /** The night isn't being worked out. */
  isHeroCircleProcessingCompleted: boolean;
  onPressScore: () => void;
  onPressTimeAsleep: () => void;
  onPressTimeToSleep: () => void;
  onPressTimeAwake: () => void;
  onPressBestNight: () => void;
}

function chooseCard(props: SleepLandingHeroCardProps) {
  const { granularity, startTime } = props.timeWindow;
  // The date alone would not do: a day and a month can both start on 2025-06-01. With the
  // granularity they become 2025-06-01-D and 2025-06-01-M, so the ring fills again on a switch
  // between them.
  const uniqueTimeWindowIdentifier = `${startTime.toISODate()}-${granularity}`;
  const { onPressScore, onPressTimeAsleep, onPressTimeToSleep, onPressTimeAwake } = props;
  const score = valueOf(props.sleepScoreFeature);
  const timeAsleep = valueOf(props.timeAsleepFeature);
  const timeToFallAsleep = valueOf(props.timeToFallAsleepFeature);
  const timeAwake = valueOf(props.timeAwakeFeature);

  switch (granularity) {
    // A simplified night passes null for the score and the time to fall asleep even if the
    // features hold values, so those two read as having no data. Time asleep and time awake are
    // still shown.
    case 'D':
      return (
        <DayHeroCard
          score={props.isSimplifiedSleep ? null : score}
          timeAsleepMilliseconds={timeAsleep}
          timeToFallAsleepMilliseconds={props.isSimplifiedSleep ? null : timeToFallAsleep}
          timeAwakeMilliseconds={timeAwake}
          isHeroCircleProcessingCompleted={props.isHeroCircleProcessingCompleted}
          processingText={sleepLocalization.getString(
            props.isSleepLandingHeroCardSleepProcessing
              ? 'domain_page_sleep_processing_edited'
              : 'domain_page_sleep_processing',
          )}
          {...{ uniqueTimeWindowIdentifier, onPressScore, onPressTimeAsleep }}
          {...{ onPressTimeToSleep, onPressTimeAwake }}
        />
      );
    case 'W':
      return (
        <WeekMonthYearHeroCard
          type="Week"
          averageScore={score}
          averageTimeAsleep={timeAsleep}
          averageTimeToFallAsleep={timeToFallAsleep}
          averageTimeAwake={timeAwake}
          {...{ uniqueTimeWindowIdentifier, onPressScore, onPressTimeAsleep }}
          {...{ onPressTimeToSleep, onPressTimeAwake }}
        />
      );
    // The best night takes the place of the times to fall asleep and awake. If that feature has no
    // value, the score falls back to null, which BestNight expects, and not to undefined.
    case 'M':
      return (
        <WeekMonthYearHeroCard
          type="Month"
          averageScore={score}
          averageTimeAsleep={timeAsleep}
          bestNightScore={valueOf(props.bestSleepScoreFeature)?.value ?? null}
          onPressBestNight={props.onPressBestNight}
          {...{ uniqueTimeWindowIdentifier, onPressScore, onPressTimeAsleep }}
        />
      );
    default:
      return null;
  }
}

/** The period's score, and the figures that explain it. */
export function SleepLandingHeroCard(props: SleepLandingHeroCardProps) {
  const card = chooseCard(props);
  // Without a card the result is null, so no empty padded view takes up room on the page.
  return card && <View style={styles.hero}>{card}</View>;
}

const styles = StyleSheet.create({
  hero: {
    // Room for the sparks around a great score, and for the text under a night in process.
    paddingTop: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
});
