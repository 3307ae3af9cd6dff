import { DateTime } from 'luxon';

import type { SleepBiometrics } from '../../data/summary';
import {
  SleepPointsCircleWithProcessing,
  type SleepScoreValue,
} from './SleepPointsCircleWithProcessing';

interface SleepHomeFeedSleepCardCircleProps {
  /** The night's score. Undefined if there is no night. */
  sleepScoreFeature?: SleepBiometrics['SleepScore'];
  /** The night was recorded without stages. */
  isSimplfiedSleep: boolean;
  isCalculating: boolean;
}

function toScoreValue(props: SleepHomeFeedSleepCardCircleProps): SleepScoreValue {
  const { sleepScoreFeature: score, isSimplfiedSleep } = props;
  if (!score) return { type: 'normal', score: null };
  return score.featureStatus === 'Available' && !isSimplfiedSleep
    ? { type: 'normal', score: score.value?.value?.value }
    : { type: 'simplified' };
}

/** Last night's score on its cards. The ring fills once a day. */
export function SleepHomeFeedSleepCardCircle(props: SleepHomeFeedSleepCardCircleProps) {
  return (
    <SleepPointsCircleWithProcessing
      scoreValueType={toScoreValue(props)}
      isProcessing={props.isCalculating}
      scoreDisplayType="base"
      resetAnimationInvalidationKey={String(DateTime.now().toISODate())}
    />
  );
}
