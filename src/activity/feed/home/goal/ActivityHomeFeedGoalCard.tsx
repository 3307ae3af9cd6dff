/*
 * Celebrates a weekly goal with the score in a ring, fireworks and a text, and opens the week when
 * pressed. The card belongs to the day of its goal record and draws nothing on another day. Once
 * it is in sight on that day it stores the record, with which a later record is compared to decide
 * whether a card should show.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { IconActivityActive, RivuzeFeedCard, useIsOutOfSight } from '#home/cards';
import { isRelativeTimeEqual } from '#platform/relative-time';
import { describeError } from '#platform/utilities';
import { rivuzeSpacing } from '#ui/tokens';

import { ActivityMiniScoreCircle } from '../../ActivityMiniScoreCircle';
import { openActivityPage } from '../../openActivityPage';
import { usePresentPeriods } from '../../useWatchedSummary';
import type { GoalCardData } from '../cards';
import { homeFeedMetricsRecorder, log } from '../metrics';
import { getCelebrationFireWork } from './fireworks';
import { setActivityGoalRecord } from './goalRecord';
import { getGoalCardCelebratoryText } from './goalTexts';

const { getString } = activityLocalization;
const RING_SIZE = 80;

function openWeek() {
  homeFeedMetricsRecorder.recordCounter('goalCardClick', 'Count', 1);
  openActivityPage('W', 'feed');
}

export function ActivityHomeFeedGoalCard(props: GoalCardData & { cardKey: string }) {
  const { weekScore, weekScoreGoal, goalRecord, cardKey } = props;
  // Compared on each render with the present day, so that a card left over from yesterday
  // disappears.
  const isToday = isRelativeTimeEqual(goalRecord.date, usePresentPeriods().today);
  const isOutOfSight = useIsOutOfSight();

  useEffect(() => {
    // A card that hasn't been in sight must not count as celebrated, so storing waits. The effect
    // runs again when the card comes into sight.
    if (!isToday || isOutOfSight) return;
    setActivityGoalRecord(goalRecord).catch((error: unknown) =>
      log.warn(`The goal may be celebrated again: ${describeError(error)}`),
    );
  }, [goalRecord, isToday, isOutOfSight]);

  // Has to stay below the hooks, which must run on each render, also when nothing is drawn.
  if (!isToday) return null;
  const text = getGoalCardCelebratoryText(goalRecord.lastGoal, goalRecord.randomTextIndex);
  const firework = getCelebrationFireWork(weekScore, weekScoreGoal);

  // The firework's key is also the React key of the circle. When the score passes the next step,
  // the new key makes React mount a new circle, which can play its celebration from the start.
  return (
    <RivuzeFeedCard
      testID="activity-goal-card"
      cardKey={cardKey}
      header={getString('home_feed_card_header_title')}
      headerIcon={IconActivityActive}
      rightHeaderText={getString('activity_domain_hub_card_this_week')}
      title={text.headline}
      message={text.body}
      leftColumn={
        <View style={styles.sky}>
          <ActivityMiniScoreCircle
            key={firework.key}
            points={weekScore}
            goal={weekScoreGoal}
            size={RING_SIZE}
            miniCircleForm="home-counter-ring"
            celebration={firework.imgSrc}
          />
        </View>
      }
      footer={getString('home_feed_goal_card_footer')}
      onPress={openWeek}
    />
  );
}

const styles = StyleSheet.create({ sky: { padding: rivuzeSpacing.base } });
