import { StyleSheet, View } from 'react-native';

import { useApisContext } from '#camera-workouts/base';
import { isTrainerShown } from '#camera-workouts/rules';
import { aiwStateOf } from '#camera-workouts/slice';
import { CheckInAudioController } from '#camera-workouts/trainer';
import { absoluteFillParent } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';

import { VideoSkipButton } from '../../overlays/VideoSkipButton';
import { ExperienceView } from '../ExperienceView';
import { TrainerFilm } from '../TrainerFilm';
import { CheckInRepetitionCount } from './CheckInRepetitionCount';
import { RoundProgress } from './RoundProgress';

/** The view of a check-in, which is one video from the intro to the outro. */
export function CheckInExperienceView() {
  const { telvoSessionController } = useApisContext();
  const isCovered = useStoreSelector(
    (state) => !isTrainerShown(aiwStateOf(state).experienceState.experienceStage),
  );

  return (
    <ExperienceView
      film={
        <>
          <TrainerFilm
            hasOwnCaptions
            resizeMode="contain"
            // The exercises begin and end with the video's position.
            updateInterval={50}
            onVideoFirstProgress={telvoSessionController.setWorkoutStartTime}
          />
          {isCovered && <View style={[absoluteFillParent, styles.cover]} />}
        </>
      }
    >
      <RoundProgress />
      <CheckInRepetitionCount />
      <VideoSkipButton />
      <CheckInAudioController />
    </ExperienceView>
  );
}

const styles = StyleSheet.create({ cover: { backgroundColor: 'black' } });
