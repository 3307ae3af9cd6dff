import { act, screen } from '@testing-library/react';
import { BehaviorSubject } from 'rxjs';
import { expect, test, vi } from 'vitest';

import type { PlayerOrders } from '#camera-workouts/base';
import { mockCheckInCatalog } from '#camera-workouts/samples';
import type { CatalogVideo, RHostedAsset } from '#camera-workouts/slice';
import { mediaAddresses } from '#simulator/cloud';
import { RivuzeText } from '#ui/text';

import { actions, change, pass, renderInWorkout } from '../players/inWorkout.fixtures';
import { AutoHidingView } from './checkIn/AutoHidingView';
import { getPlayedShare, getSegments } from './checkIn/roundSegments';
import { MockCameraController } from './MockCameraController';
import { TrainerFilm } from './TrainerFilm';
import { turnReel, type Reel } from './turnReel';

// oxlint-disable-next-line typescript/no-unsafe-type-assertion -- Only ids matter here.
const clip = (videoMediaId: string) => ({ videoMediaId }) as CatalogVideo;

test('the next clip keeps its player when its turn comes, and one that comes again gets another', () => {
  const show = (reel: Reel, now?: string, next?: string) =>
    turnReel(reel, {
      currentVideo: now ? clip(now) : undefined,
      nextVideo: next ? clip(next) : undefined,
    });

  const first = show({ count: 0 }, 'a', 'b');
  expect(show(first, 'a', 'b')).toBe(first);
  const second = show(first, 'b', 'a');
  expect(second.current).toBe(first.next);
  expect(second.next?.key).not.toBe(first.current?.key);
  // During the positioning, there is only a next clip.
  const held = show(second, undefined, 'b');
  expect(held.current).toBeUndefined();
  expect(show(held, 'b', 'a').current).toBe(held.next);
});

/** Whether no box around a film lies beside the screen. Its opacity doesn't count on Android. */
function isOnScreen(film: Element): boolean {
  const box = film.parentElement;
  return !box || (!(parseFloat(getComputedStyle(box).left) >= 100) && isOnScreen(box));
}

test('the next clip loads out of sight, as Android draws it over the present one', async () => {
  const orders = new BehaviorSubject<PlayerOrders>({ isPaused: false, attempt: 0 });
  const playback = { orders, onStarted: vi.fn(), onProgress: vi.fn(), onNextLoaded: vi.fn() };
  const { container } = await renderInWorkout(<TrainerFilm />, 'WARMUP', { playback });
  const videos = ['warmup', 'squat'].map((assetId): [string, RHostedAsset] => [
    assetId,
    { assetId, hostedUri: mediaAddresses.clip(assetId, 6), localUri: null, shouldBeCached: false },
  ]);
  await change(actions.updateVideoAssets(new Map(videos)));
  act(() =>
    orders.next({ ...orders.value, currentVideo: clip('warmup'), nextVideo: clip('squat') }),
  );
  await pass(1);
  expect(playback.onNextLoaded).toHaveBeenCalledWith('squat');

  const films = [...container.querySelectorAll('img')];
  expect(films.map(isOnScreen)).toEqual([true, false]);
});

test("a check-in's bar has a segment for each part of its film", () => {
  const segments = getSegments(mockCheckInCatalog.workoutMetadata, 80_000);
  expect(segments.map(({ startAt }) => startAt / 1000)).toEqual([0, 3, 8, 55, 68, 76]);
  expect(segments.reduce((sum, { weight }) => sum + weight, 0)).toBeCloseTo(1);
  const played = segments.map((segment) => getPlayedShare(segment, 31_500));
  expect(played).toEqual([1, 1, 0.5, 0, 0, 0]);
});

test('what hides by itself is hidden by the first timer', async () => {
  const view = (visible: boolean) => (
    <AutoHidingView visible={visible} visibleDuration={3000}>
      <RivuzeText>Round 1</RivuzeText>
    </AutoHidingView>
  );
  const { rerender } = await renderInWorkout(view(true), 'WARMUP');
  await pass(1);
  rerender(view(false));
  await pass(1);
  rerender(view(true));
  await pass(0.9);
  screen.getByText('Round 1');
  await pass(0.2);
  expect(screen.queryByText('Round 1')).toBeNull();
});

test('films in the place of the person are loaded during the set-up, and hear of each step', async () => {
  const mockCameraController = {
    startMockCamVideosDownload: vi.fn(),
    onInterruptTypeChanged: vi.fn(),
    onExperienceExerciseStageChanges: vi.fn(),
  };
  await renderInWorkout(<MockCameraController />, 'SETUP_PAGE', { mockCameraController });
  expect(mockCameraController.onInterruptTypeChanged).not.toHaveBeenCalled();

  await change(actions.setIsMockCamMode(true));
  expect(mockCameraController.startMockCamVideosDownload.mock.calls).toEqual([
    ['One Rep Exercise'],
  ]);
  vi.clearAllMocks();
  await change(actions.setExperienceStage('POSITIONING'), actions.setInterrupt('PAUSE'));
  expect(mockCameraController.onInterruptTypeChanged).toHaveBeenCalledOnce();
  expect(mockCameraController.onExperienceExerciseStageChanges).toHaveBeenCalledOnce();
  expect(mockCameraController.startMockCamVideosDownload).not.toHaveBeenCalled();
});
