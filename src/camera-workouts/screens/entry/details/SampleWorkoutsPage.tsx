import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { showErrorToast, showNetworkErrorToast } from '#camera-workouts/base';
import { FlowDirector } from '#camera-workouts/engine';
import { aiwLocalization } from '#camera-workouts/strings';
import { AiwLogger, type WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { navigate, usePageEvent, usePageHandle } from '#core/navigation';
import { describeError, isKnownToBeOffline, ONE_MINUTE_MS } from '#platform/utilities';
import { RivuzeTextSegmentedControl } from '#ui/buttons';
import { ActivityPicture, IcoRunningFigure } from '#ui/icons';
import { DetailsHero, DetailsMarkdown, TagItem, TagList } from '#ui/markdown';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { formatDuration } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useWorkoutStart } from '../useWorkoutStart';
import { findSampleCover, SAMPLE_WORKOUTS, type SampleWorkout } from './sampleWorkouts';
import { TrainerIcon } from './TrainerIcon';

const SAMPLES: readonly SampleWorkout[] = Object.values(SAMPLE_WORKOUTS);

function useCover(): string | undefined {
  const [cover, setCover] = useState<string>();
  useEffect(() => {
    findSampleCover().then(setCover, (error: unknown) =>
      AiwLogger.warn(`The workout's picture can't be found: ${describeError(error)}`),
    );
  }, []);
  return cover;
}

/**
 * Shows the results like the programs do. They pass the stored session, from which the points come.
 */
function showResults({ resultsModal: Results, instanceMetadata }: WorkoutCompletionResult) {
  if (!Results) return;
  navigate('AiwMockCongratulationsPage', {
    resultsModal: (props) => <Results {...props} healthSession={{ instanceMetadata }} />,
  });
}

/** Starts a workout on top of this page. */
function useStart() {
  const { isFocused } = usePageHandle();
  const startWorkout = useWorkoutStart();
  const [isPreparing, setIsPreparing] = useState(false);
  const stopWaiting = () => setIsPreparing(false);
  usePageEvent('didBlur', stopWaiting);

  async function prepare({ load }: SampleWorkout, onCompleted: () => void) {
    if (await isKnownToBeOffline()) {
      showNetworkErrorToast();
      stopWaiting();
      return;
    }
    const workout = await load({
      onWorkoutCompleted(result) {
        onCompleted();
        showResults(result);
      },
      onWorkoutCanceled: stopWaiting,
    });
    if (isFocused()) startWorkout(() => FlowDirector.start(workout));
  }

  function start(sample: SampleWorkout, onCompleted: () => void) {
    setIsPreparing(true);
    prepare(sample, onCompleted).catch((error: unknown) => {
      AiwLogger.error(`The sample can't be started: ${describeError(error)}`);
      showErrorToast(aiwLocalization('ERROR_CONTENT'), error);
      stopWaiting();
    });
  }

  return { isPreparing, start };
}

/** Shows the sample workouts, one at a time. There are no others until the programs offer some. */
export function SampleWorkoutsPage({ first }: { first: keyof typeof SAMPLE_WORKOUTS }) {
  const [sample, setSample] = useState<SampleWorkout>(SAMPLE_WORKOUTS[first]);
  const [completed, setCompleted] = useState<readonly SampleWorkout[]>([]);
  const { isPreparing, start } = useStart();
  const cover = useCover();
  const isCompleted = completed.includes(sample);

  return (
    <RivuzeNavigationScrollingChildPage title={aiwLocalization('WORKOUT_DETAILS_TITLE')}>
      <DetailsHero
        testID="cover-image-component"
        imageUrl={cover}
        tag={
          <TagItem
            status={isCompleted ? 'Completed' : 'New'}
            title={aiwLocalization(
              isCompleted ? 'WORKOUT_DETAILS_COMPLETED' : 'WORKOUT_DETAILS_NEW',
            )}
          />
        }
        buttonText={aiwLocalization('WORKOUT_DETAILS_BUTTON_GET_STARTED')}
        disabled={isPreparing}
        onPress={() => start(sample, () => setCompleted([...completed, sample]))}
      />
      <View style={styles.content}>
        {isPreparing && (
          <RivuzeText role="status" style={styles.preparing}>
            {aiwLocalization('WORKOUT_DETAILS_PREPARING')}
          </RivuzeText>
        )}
        <RivuzeTextSegmentedControl
          options={SAMPLES.map(({ title }) => title)}
          selectedIndex={SAMPLES.indexOf(sample)}
          onOptionIndexSelected={(index) => setSample(SAMPLES[index] ?? sample)}
        />
        <RivuzeText role="heading" aria-level={1} style={styles.title}>
          {sample.title}
        </RivuzeText>
        <TagList alignment="LEFT" tags={sample.tags} />
        <View style={styles.duration}>
          <IcoRunningFigure width={24} height={24} color={rivuzeColorsV2.core800} />
          <RivuzeText>{formatDuration(sample.minutes * ONE_MINUTE_MS)}</RivuzeText>
        </View>
        <RivuzeText role="heading" aria-level={2} style={styles.heading}>
          {aiwLocalization('WORKOUT_DETAILS_CHOOSE_TRAINER')}
        </RivuzeText>
        <View role="radiogroup" style={styles.trainers}>
          <TrainerIcon
            selected
            trainerName={sample.trainerName}
            trainerLogoAsset={ActivityPicture}
          />
        </View>
        <RivuzeText>{sample.description}</RivuzeText>
        <DetailsMarkdown>{sample.markdown}</DetailsMarkdown>
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  preparing: { textAlign: 'center' },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  duration: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  heading: rivuzeFontsV2.h5,
  trainers: { flexDirection: 'row', gap: rivuzeSpacing.base },
});
