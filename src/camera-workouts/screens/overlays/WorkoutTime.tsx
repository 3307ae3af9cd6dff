import { DateTime } from 'luxon';
import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { useApisContext } from '#camera-workouts/base';
import { aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { useStoreSelector } from '#core/store';
import { useInterval } from '#platform/utilities';
import { ClockText } from '#ui/text';

const REFRESH_MS = 500;

/** The duration of the workout, including pauses. In a check-in, it's the position of the video. */
export function WorkoutTime({ style }: { style?: StyleProp<TextStyle> }) {
  const { telvoSessionController } = useApisContext();
  const filmPosition = useStoreSelector((state) => {
    const { experienceState, eventsState } = aiwStateOf(state);
    if (experienceState.workoutMode !== 'CheckIn') return undefined;
    return eventsState.videoProgressData.currentVideoProgressMs;
  });

  const sinceStart = () =>
    -(telvoSessionController.getWorkoutStartTime()?.diffNow().toMillis() ?? 0);
  const [elapsed, setElapsed] = useState(sinceStart);
  useInterval(() => setElapsed(sinceStart()), filmPosition === undefined ? REFRESH_MS : null);

  const time = DateTime.fromMillis(filmPosition ?? elapsed, { zone: 'utc' }).toFormat('mm:ss');
  return <ClockText style={style}>{aiwLocalization('CONTROLS_WORKOUT_TIME', { time })}</ClockText>;
}
