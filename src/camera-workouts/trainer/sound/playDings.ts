import type { BaseServices } from '#camera-workouts/base';
import { getLastSecondOfExercise, getRepetitionDing } from '#camera-workouts/rules';

import type { AudioControl } from './AudioControl';
import { shippedTrack } from './shippedSounds';

interface Services extends Pick<BaseServices, 'statumState'> {
  audioControl: AudioControl;
}

/**
 * Plays sounds near the end of an exercise: for its last repetitions, or for the last seconds in a
 * check-in.
 */
export function playDings({ audioControl, statumState }: Services): void {
  statumState.subscribeWith(
    'audio.repetitionDings',
    ({ eventsState }) => eventsState.ame.workoutReps.length,
    (_, state) => {
      const ding = getRepetitionDing(state);
      if (ding) audioControl.play('SFX', shippedTrack(ding));
    },
  );
  statumState.subscribeWith('audio.lastSeconds', getLastSecondOfExercise, (second) => {
    if (second !== null) audioControl.play('SFX', shippedTrack('dingSound6', 'animationDingSound'));
  });
}
