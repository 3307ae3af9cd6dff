/*
 * Puts a workout with chosen sounds into the store, mounts the audio players on the simulated
 * phone, and gives a test the means to drive and hear them. `listen` fills the store first, then
 * creates the services and the audio control that uses them, and renders the players last. The
 * helpers it returns share those services: `change` dispatches actions, `pass` moves the fake
 * clock, and `heard` reads the players' tracks.
 */
import { act, render } from '@testing-library/react';
import { DateTime } from 'luxon';
import { onTestFinished, vi } from 'vitest';

import {
  createAnalyticsEventLogger,
  createDeviceState,
  createMetricClients,
  createStatumState,
  createTimeouts,
  domainState,
  fileSystem,
} from '#camera-workouts/base';
import {
  aiwActionCreators,
  type CatalogSound,
  type RExperienceState,
} from '#camera-workouts/slice';
import {
  AiwLogger,
  SetupPrecondition,
  WorkoutPrecondition,
  type ExerciseTypeId,
} from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { simulatedPhone } from '#simulator/phone';

import { createAudioControl } from './createAudioControl';
import { AudioPlayers, INTERACTIVE } from './WorkoutAudio';

const actions = aiwActionCreators;

const createSound = (
  audioFamily: string,
  audioType: string,
  exerciseTypeId: ExerciseTypeId = 'not_defined',
  nextExTypeId: ExerciseTypeId = 'not_defined',
): CatalogSound => {
  // Parts that are 'not_defined' drop out: a progression cue for two squats becomes
  // 'adaption_progression squat_front squat_front', and warm-up music is just 'warmup'. The name
  // is also the media id, so two sounds of the same types need different ids from the caller.
  const name = [audioType, exerciseTypeId, nextExTypeId]
    .filter((part) => part !== 'not_defined')
    .join(' ');
  return {
    audioFamily,
    audioType,
    exerciseTypeId,
    filename: name,
    instructor: 'Lena',
    mediaId: name,
    nextExTypeId,
  };
};
export const createMusic = (audioType: string) => createSound('background_music', audioType);
/**
 * The tuple allows no exercise types or both of them, but not one alone.
 */
export const createCue = (audioType: string, ...types: [] | [ExerciseTypeId, ExerciseTypeId]) =>
  createSound('adaptive_cue', audioType, ...types);

/**
 * Mounts audio players in a workout. Each packaged sound takes 6 seconds. Set fake timers first.
 */
export async function listen(
  experience: RExperienceState,
  collection: readonly CatalogSound[],
  getAddress = (mediaId: string) => `/${mediaId}`,
) {
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  dispatch(actions.setExperience(experience));
  for (const condition of [
    ...Object.values(SetupPrecondition),
    ...Object.values(WorkoutPrecondition),
  ]) {
    dispatch(actions.resolveWaiPrecondition(condition));
  }
  dispatch(actions.setAudioCollection(collection));
  // The map is keyed by media id, so of two sounds with the same id only the last address would
  // remain.
  const sounds = collection.map(({ mediaId: assetId }) => {
    const asset = { assetId, localUri: getAddress(assetId), hostedUri: null, shouldBeCached: true };
    return [assetId, asset] as const;
  });
  dispatch(actions.updateSoundAssets(new Map(sounds)));

  domainState.next('active');
  const logger = AiwLogger;
  const given = {
    logger,
    fileSystem,
    timeouts: createTimeouts({ logger }),
    statumState: createStatumState({ logger }),
    deviceState: createDeviceState({ logger }),
    sessionMetadata: {
      sessionId: 'session',
      workoutMode: experience.workoutMode,
      catalogId: 'catalog',
      workoutTitle: 'Title',
      sessionStartTime: DateTime.now(),
    },
  };
  const audioControl = createAudioControl(given);
  const apis = {
    ...given,
    audioControl,
    metrics: createMetricClients(given),
    analytics: createAnalyticsEventLogger(given),
  };
  const mount = () =>
    render(<AudioPlayers names={INTERACTIVE} tag="InteractiveAudio" apis={apis} />, {
      wrapper: RivuzeStoreProvider,
    });
  const view = mount();
  // The async variant lets promises settle between timers, and `act` applies the React updates
  // that they cause.
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(1000 * seconds));
  await pass(0.01);

  // This also runs when a test fails. The audio control goes before the state and timeouts it was
  // built with, and the shared `domainState` is set back for the next test.
  onTestFinished(() => {
    act(audioControl.dispose);
    given.statumState.dispose();
    given.timeouts.dispose();
    domainState.next('inactive');
  });
  return {
    ...view,
    mount,
    audioControl,
    timeouts: given.timeouts,
    pass,
    async change(...changes: Parameters<typeof dispatch>[0][]) {
      // All the changes go out in one `act`, so the players render with the last of them. Without
      // arguments, it only gives pending work 10 ms.
      act(() => {
        for (const action of changes) dispatch(action);
      });
      await pass(0.01);
    },
    /** The tracks that the phone's players have loaded, with their states. */
    heard: () =>
      simulatedPhone.video
        .players()
        .map(({ uri, status }) => `${uri.slice(uri.lastIndexOf('/') + 1)} ${status}`),
  };
}
