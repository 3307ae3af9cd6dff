import { DateTime } from 'luxon';

import type { SleepBiometrics } from '../../data/summary';
import {
  SleepPointsCircleWithProcessing,
  type SleepScoreValue,
} from './SleepPointsCircleWithProcessing';

interface SleepHomeFeedSleepCardCircleProps {
  /** None without a night. */
  sleepScoreFeature?: SleepBiometrics['SleepScore'];
  /** The night has no stages. */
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

/** Last night's, on its cards. It fills once a day. */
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
