/*
 * Runs the native repetition counter from a developer page and lists the events it sends. The
 * button calls `toggle`, which either starts a session through `startCounting` or ends the current
 * one with the function that `startCounting` returned. That function is kept in a ref, shared by
 * the button and the cleanup on leaving the page, so that a session is ended by whichever comes
 * first.
 */
import { useEffect, useRef, useState } from 'react';
import { v4 as uuid } from 'uuid';

import { fileSystem } from '#camera-workouts/base';
import { AiwModelKey, createArvexCache, createAssetDownloader } from '#camera-workouts/content';
import { AiwLogger, DirNames } from '#camera-workouts/vocabulary';
import { AiwAlgoOrchestration, onAiwOrchestratorResult, type AlgoExerciseName } from '#native';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { CameraPicture } from './rows/CameraPicture';
import { DeveloperRows } from './rows/DeveloperRows';
import { PickerRow } from './rows/PickerRow';
import { useLines } from './rows/useLines';

const EXERCISES: readonly AlgoExerciseName[] = [
  'squat',
  'pushup',
  'good_morning',
  'reverse_lunge',
  'jumping_jacks',
];

/**
 * Loads both models at once and rejects if either fails. The form models are an empty JSON object,
 * passed as text.
 */
async function fetchModels() {
  const parts = { logger: AiwLogger, fileSystem };
  const assetDownloader = createAssetDownloader(parts);
  const cache = createArvexCache({ ...parts, dirName: DirNames.ASSETS, assetDownloader });
  const [poseUri, repsUri] = await Promise.all([
    cache.fetchModelArtifactFromKey(AiwModelKey.POSE_MSRA),
    cache.fetchModelArtifactFromKey(AiwModelKey.REPS_COUNT),
  ]);
  return { poseUri, repsUri, formUris: '{}' };
}

/** Starts counting repetitions, and returns a function that stops it. */
async function startCounting(exerciseName: AlgoExerciseName, report: (event: string) => void) {
  // The models are loaded before `activate` is called, so a failed download leaves nothing to
  // dispose of.
  const id = await AiwAlgoOrchestration.activate('AIExerciseWithFormError', await fetchModels());
  // Listens before the start, so that the first events aren't missed.
  const stopListening = onAiwOrchestratorResult(({ type, data }) =>
    report(`${type} ${JSON.stringify(data)}`),
  );
  // The listener goes first, so events sent during the disposal aren't reported.
  const stop = async () => {
    stopListening();
    await AiwAlgoOrchestration.dispose(id);
  };
  try {
    const sessionId = uuid();
    await AiwAlgoOrchestration.start(id, { sessionId, exerciseName, exerciseId: 'debug' });
    return stop;
  } catch (error) {
    // The caller gets no stop function when the start fails, so the activated instance has to be
    // released here.
    await stop();
    throw error;
  }
}

/** Shows what the phone's models see in an exercise, without a workout. */
export default function AiwAlgoOrchestrationPage() {
  const [exercise, setExercise] = useState<AlgoExerciseName>('squat');
  const [state, setState] = useState<'off' | 'changing' | 'on'>('off');
  const { lines, add, tell } = useLines();
  // A ref, as the cleanup below is created once and would see only the first value of a state.
  const stop = useRef<() => Promise<void>>(undefined);
  const isGone = useRef(false);

  useEffect(() => {
    // Set again on each mount, as React's strict mode runs the cleanup and then the effect a
    // second time on the same component.
    isGone.current = false;
    return () => {
      isGone.current = true;
      void stop.current?.();
    };
  }, []);

  async function toggle() {
    setState('changing');
    const end = stop.current;
    // Emptied before the wait, so that leaving the page meanwhile doesn't stop the same session
    // twice.
    stop.current = undefined;
    if (end) {
      await tell('Stop', end);
    } else {
      await tell('Start', async () => {
        const started = await startCounting(exercise, add);
        // If the page was left during the start, its cleanup found no function to call, so the new
        // session is ended here.
        if (isGone.current) await started();
        else stop.current = started;
      });
    }
    // The ref is filled only by a start that succeeded while the page was open, so a failed one
    // leads back to `off`.
    setState(stop.current ? 'on' : 'off');
  }

  return (
    <RivuzeDeveloperPage title="Repetitions and form">
      <CameraPicture />
      <DeveloperRows>
        <PickerRow label="Exercise" value={exercise} values={EXERCISES} onChoose={setExercise} />
      </DeveloperRows>
      <RivuzePrimaryButton
        title={state === 'on' ? 'Stop' : 'Start'}
        isLoading={state === 'changing'}
        onPress={() => void toggle()}
      />
      <RivuzeText selectable>{lines.join('\n')}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
