import { StyleSheet, View } from 'react-native';

import {
  aiwStateOf,
  getCurrentExercise,
  getCurrentRound,
  notFinishedExerciseIndex,
  notFinishedRoundIndex,
  type RExperienceState,
} from '#camera-workouts/slice';
import { ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { WorkoutTime } from '../WorkoutTime';

const STAGES_WITHOUT = new Set(['LEVELER', 'POSITIONING', 'SETUP_PAGE']);

function describe(experience: RExperienceState): string[] {
  const { experienceStage, interactiveState, repetitionCounts } = experience;
  const round = getCurrentRound(experience);
  const exercise = getCurrentExercise(experience);
  const roundNumber = notFinishedRoundIndex(interactiveState.rounds) + 1;
  const exerciseNumber = notFinishedExerciseIndex(round?.exercises ?? []) + 1;
  const tag = exercise?.adaptationExercise.MEDIUM.exerciseTag ?? 'NotDefined';
  return [
    `Stage: ${experienceStage}`,
    `Round ${roundNumber} : ${round?.roundStage ?? 'No Round'}`,
    `Exercise ${exerciseNumber} : ${exercise?.exerciseStage ?? 'No exercise'}`,
    `Exercise tag : ${tag}`,
    `Total Reps : ${repetitionCounts[tag] ?? 0}`,
  ];
}

/** Shows the current stage, round and exercise. */
export function ExperienceInfoOverlay() {
  const isOn = useStoreSelector((state) => aiwStateOf(state).debugState.showExperienceInfoOverlay);
  const experience = useStoreSelector((state) => aiwStateOf(state).experienceState);
  if (!isOn || STAGES_WITHOUT.has(experience.experienceStage)) return null;

  return (
    <View style={styles.box} pointerEvents="none">
      {describe(experience).map((line) => (
        <RivuzeText key={line} style={styles.text}>
          {line}
        </RivuzeText>
      ))}
      <WorkoutTime style={styles.text} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: rivuzeSpacing.base,
    left: rivuzeSpacing.base,
    zIndex: ZIndices.VideoOverlay,
    padding: rivuzeSpacing.tiny,
    backgroundColor: '#303030b0',
  },
  text: { color: rivuzeColorsV2.coreWhite },
});
