import { StyleSheet, View } from 'react-native';

import { useActivityCurrentWeekPts, useActivityEarnedPts } from '#biometrics/data';
import { SessionResultsScoreRating } from '#programs/session-rating';
import { rivuzeSpacing } from '#ui/tokens';

import type { FinishedSession } from '../completion/FinishedSession';
import { SessionResultsGoToActivitySessionButton } from './SessionResultsGoToActivitySessionButton';
import { SessionResultsScoreRecap } from './SessionResultsScoreRecap';

interface SessionResultsActivityContentProps {
  healthSession?: FinishedSession;
  contentId: string;
  isActivityScoreRecapShown: boolean;
  onPressGoToActivityLink: () => void;
}

function ScoreRecap({ healthSession }: { healthSession?: FinishedSession }) {
  const sessionId = healthSession?.instanceMetadata?.ACTIVITY_SESSION_ID;
  return (
    <SessionResultsScoreRecap
      healthSession={healthSession}
      activityEarnedPts={useActivityEarnedPts(sessionId)}
      activityCurrentWeekPts={useActivityCurrentWeekPts(sessionId)}
    />
  );
}

/** Shows the results of a video workout, and asks how the person liked it. */
export const SessionResultsActivityContent = (props: SessionResultsActivityContentProps) => (
  <View style={styles.content}>
    {props.isActivityScoreRecapShown && <ScoreRecap healthSession={props.healthSession} />}
    <SessionResultsGoToActivitySessionButton
      healthSession={props.healthSession}
      onDismiss={props.onPressGoToActivityLink}
    />
    <SessionResultsScoreRating contentId={props.contentId} />
  </View>
);

const styles = StyleSheet.create({ content: { gap: rivuzeSpacing.base } });
