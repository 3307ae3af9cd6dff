import type { BaseServices } from '#camera-workouts/base';
import { getLastSecondOfExercise, getRepetitionDing } from '#camera-workouts/rules';

import type { AudioControl } from './AudioControl';
import { shippedTrack } from './shippedSounds';

interface Services extends Pick<BaseServices, 'statumState'> {
  audioControl: AudioControl;
}

/** They tell that an exercise is nearly done: by its repetitions, or in a check-in by its seconds. */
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
