import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { vi } from 'vitest';

import { apisContext, domainState, type ScreenApis } from '#camera-workouts/base';
import { loadTestWorkout } from '#camera-workouts/content';
import { aiwActionCreators, createExperienceState } from '#camera-workouts/slice';
import type { ExperienceStage } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';

export const actions = aiwActionCreators;

/** Lets seconds pass. Needs fake timers. */
export const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(1000 * seconds));

export async function change(...changes: Parameters<typeof dispatch>[0][]) {
  act(() => {
    for (const action of changes) dispatch(action);
  });
  await pass(0);
}

/** Fills the engine's functions with some that only note what the screens report. */
function fillScreenApis(apis: object) {
  const reported: string[] = [];
  const report =
    (kind: string) =>
    (...details: unknown[]) =>
      void reported.push([kind, ...details].join(' '));

  const filled = {
    onFinishedSubFlow: report('finished'),
    onFatalError: report('fatal'),
    analytics: {
      logInteraction: report('interaction'),
      logImpression: report('impression'),
      logMediaPlaybackError: report('playback error'),
    },
    metrics: {
      client: { recordCount: report('count') },
      assets: {
        recordAssetLoaded: report('loaded'),
        recordAssetLoadFailed: report('load failed'),
        recordLoadAfterReload: report('reloaded'),
        videoLoadedAfterSkip: report('loaded after skip'),
      },
    },
    ...apis,
  };
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- These are all that the tested parts use.
  apisContext.fill(filled as unknown as ScreenApis);
  return reported;
}

/** Renders a part of the sample workout's screen. */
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
