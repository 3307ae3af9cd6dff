import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { vi } from 'vitest';

import { domainState } from '#camera-workouts/base';
import { loadTestWorkout } from '#camera-workouts/content';
import { aiwActionCreators, createExperienceState } from '#camera-workouts/slice';
import type { ExperienceStage } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';

import { fillScreenApis } from '../../screenApis.fixtures';

export const actions = aiwActionCreators;

/** On fake timers. */
export const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(1000 * seconds));

export async function change(...changes: Parameters<typeof dispatch>[0][]) {
  act(() => {
    for (const action of changes) dispatch(action);
  });
  await pass(0);
}

/** Shows a part of the screen of the sample workout. */
export async function renderInWorkout(content: ReactNode, stage: ExperienceStage, apis = {}) {
  vi.useFakeTimers();
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  const { rounds, workoutProperties } = await loadTestWorkout();
  const interactiveState = { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] };
  dispatch(actions.setExperience(createExperienceState({ interactiveState, workoutProperties })));
  dispatch(actions.setExperienceStage(stage));
  domainState.next('active');

  const reported = fillScreenApis(apis);
  const view = render(content, { wrapper: RivuzeStoreProvider });
  await pass(0);
  return { ...view, reported };
}
