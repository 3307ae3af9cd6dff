import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { back } from '#core/navigation';
import { dispatch, getActionCreators, getState } from '#core/store';
import { ExerciseGroupType, MeasurmentType, type Exercise } from '#movement/for-workouts';
import { mediaAddresses, simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { recommendationActions } from '../../assessments/correctives';
import type { FullCorrectiveSet } from '../../base/records';
import { MAYA, startMovementStore } from '../../movement.fixtures';
import { BraskMediaPlayer } from './BraskMediaPlayer';
import BraskMediaPlayerPage from './BraskMediaPlayerPage';
import FullscreenVideoOpener from './FullscreenVideoOpener';
import { reportExercises } from './reportExercises';

const { analytics, appState, metrics, network, platform, video } = simulatedPhone;

const toExercise = (title: string): Exercise => ({
  title,
  type: 'Corrective',
  subtype: '',
  measurement: {
    type: MeasurmentType.TIME_BASED,
    typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 90_000 },
  },
  captureVideo: { id: title },
  instructionVideos: [],
});
const toSet = (id: string, titles: string[]): FullCorrectiveSet => ({
  id,
  title: `Set ${id}`,
  type: ExerciseGroupType.CORRECTIVE,
  exerciseIds: titles,
  exercises: titles.map(toExercise),
});
const toPlaylist = (titles: string[], signature = '') =>
  titles.map((title) => ({
    mediaId: title,
    assetId: title,
    title,
    file: `${mediaAddresses.clip(title.replace(' ', '-').toLowerCase(), 90)}${signature}`,
  }));

const TITLES = ['Hip opener', 'Squat'];
const onSessionEnd = vi.fn(() => void recommendationActions.onCorrectiveSessionEnded());
const PARAMS = {
  playlist: toPlaylist(TITLES),
  exercises: toSet('A', TITLES),
  contentType: 'Correctives',
  backOnEnd: true,
  onSessionEnd,
};

const openPlayer = (params?: object) =>
  renderPages(
    { BraskMediaPlayer: { screen: BraskMediaPlayerPage } },
    'BraskMediaPlayer',
    { ...PARAMS, ...params },
    { beneath: ['Home'], keepsStore: true },
  );

const play = (set = 'A') =>
  fireEvent.click(screen.getByRole('button', { name: `Play these exercises: Set ${set}` }));
const untilPlaying = (title: string) =>
  waitFor(() => {
    expect(video.players()).toMatchObject([{ status: 'playing' }]);
    screen.getByRole('group', { name: title });
  });
const sessions = () =>
  simulatedMovement.sessionsOf(MAYA).map(({ type, endedBy }) => [type, endedBy]);
const events = (name: string) =>
  analytics
    .events('PageInteraction')
    .map(({ attributes }) => attributes)
    .filter(({ event_name }) => event_name === name);

beforeEach(async () => {
  await startMovementStore();
  onSessionEnd.mockClear();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('a set is played to its end: it counts for today, and the page closes', async () => {
  dispatch(getActionCreators().setCorrectiveSessionDates([]));
  const { pageNames } = await openPlayer();
  play();
  await untilPlaying('Hip opener');
  act(() => video.finish());
  await untilPlaying('Squat');
  expect(onSessionEnd).not.toHaveBeenCalled();
  act(() => video.finish());

  await waitFor(() => expect(sessions()).toEqual([['CORRECTIVE', 'end']]));
  expect(pageNames()).toEqual(['Home']);
  expect(onSessionEnd).toHaveBeenCalledOnce();
  expect(getState().braskDomain?.recommendations.correctiveSessionDates).toHaveLength(1);
  expect(events('brask_corrective_exercise_begin')).toMatchObject([
    { exerciseTitle: 'Hip_opener', videoIndex: '0' },
    { exerciseTitle: 'Squat', videoIndex: '1' },
  ]);
  expect(events('brask_corrective_exercise_finished')).toHaveLength(2);
  expect(events('brask_corrective_exercise_canceled')).toEqual([]);
});

test('an introduction belongs to the exercise that it introduces', async () => {
  const films = ['Hip opener', 'How to squat', 'Squat'];
  await openPlayer({ playlist: toPlaylist(films) });
  play();
  for (const film of films) {
    await untilPlaying(film);
    act(() => video.finish());
  }
  await waitFor(() =>
    expect(events('brask_corrective_exercise_finished')).toMatchObject([
      { exerciseTitle: 'Hip_opener', videoIndex: '0' },
      { exerciseTitle: 'Squat', videoIndex: '1' },
    ]),
  );
});

test('only what was really watched counts', async () => {
  const report = reportExercises(toSet('A', TITLES).exercises);
  report.begin(0);
  // The person jumps half a minute forward, and back again.
  for (const position of [0.5, 1, 31, 31.5, 5, 5.5]) report.watchTo(position);
  report.begin(1);
  report.watchTo(0.25);
  report.begin(2);
  await waitFor(() =>
    expect(events('brask_corrective_exercise_finished')).toMatchObject([
      { exerciseTitle: 'Hip_opener', watchDuration: '2' },
      { exerciseTitle: 'Squat', watchDuration: '0.25' },
    ]),
  );
  expect(events('brask_corrective_exercise_begin')).toHaveLength(2);
});

test.each(['while it plays', 'before the service has answered'])(
  'a set that is left %s is cancelled, once',
  async (moment) => {
    const isPlaying = moment === 'while it plays';
    if (!isPlaying) simulatedCloud.service('movement').delay(50);
    const { pageNames } = await openPlayer();
    play();
    if (isPlaying) await untilPlaying('Hip opener');
    act(() => back());
    await waitFor(() => expect(sessions()).toEqual([['CORRECTIVE', 'cancel']]));
    expect(pageNames()).toEqual(['Home']);
    expect(events('brask_corrective_exercise_canceled')).toHaveLength(isPlaying ? 1 : 0);
    expect(events('brask_corrective_exercise_finished')).toEqual([]);
    expect(toastApi.get().toast).toEqual([]);
    expect(onSessionEnd).not.toHaveBeenCalled();
  },
);

test.each([
  ['a network', 'movement_no_internet', () => network.goOffline()],
  ['the service', 'next_up_start_failed', () => simulatedCloud.service('movement').refuse(400, 1)],
])('without %s nothing plays, and it can be tried again', async (_, toastID, breakDown) => {
  breakDown();
  await openPlayer();
  play();
  await waitFor(() => expect(toastApi.get().toast).toMatchObject([{ toastID }]));
  expect(video.players()).toEqual([]);
  expect(metrics.values('startCorrectiveSession', 'Count')).toEqual([1]);
  expect(events('brask_corrective_session_start')).toHaveLength(1);

  act(() => network.goOnline());
  await screen.findByRole('button', { name: /Set A/, busy: false });
  play();
  await untilPlaying('Hip opener');
});

function TwoPlayers() {
  return ['A', 'B'].map((id) => (
    <BraskMediaPlayer key={id} {...PARAMS} exercises={toSet(id, TITLES)} />
  ));
}

test.each([true, false])(
  'a second set takes the place of the first (which plays already: %s)',
  async (isPlaying) => {
    await renderPages({ Two: { screen: TwoPlayers } }, 'Two', undefined, { keepsStore: true });
    if (!isPlaying) simulatedCloud.service('movement').delay(50);
    play('A');
    if (isPlaying) await untilPlaying('Hip opener');
    play('B');
    // The first player has its button back.
    await waitFor(() =>
      expect(sessions()).toEqual([
        ['CORRECTIVE', 'cancel'],
        ['CORRECTIVE', undefined],
      ]),
    );
    await untilPlaying('Hip opener');
    expect(screen.getByRole('button', { name: /Set A/ }).getAttribute('aria-busy')).toBe('false');
    expect(toastApi.get().toast).toEqual([]);
  },
);

test('an assessment ends the playing', async () => {
  await openPlayer();
  play();
  await untilPlaying('Hip opener');
  act(() => dispatch(getActionCreators().setMovementSessionData({ sessionId: 'assessment' })));
  expect(video.players()).toEqual([]);
});

function ChangingPlayer() {
  const [{ titles, signature }, change] = useState({ titles: TITLES, signature: '' });
  return (
    <>
      <button onClick={() => change({ titles, signature: '?sign=new' })}>Renew links</button>
      <button onClick={() => change({ titles: ['Squat'], signature })}>Change films</button>
      <BraskMediaPlayer
        {...PARAMS}
        playlist={toPlaylist(titles, signature)}
        exercises={toSet('A', titles)}
      />
    </>
  );
}

test('renewed links leave a set playing, other films end it', async () => {
  await renderPages({ Page: { screen: ChangingPlayer } }, 'Page', undefined, { keepsStore: true });
  play();
  await untilPlaying('Hip opener');
  const [before] = video.players();

  fireEvent.click(screen.getByText('Renew links'));
  expect(video.players()).toMatchObject([{ uri: before?.uri, status: 'playing' }]);

  fireEvent.click(screen.getByText('Change films'));
  expect(video.players()).toEqual([]);
  await waitFor(() => expect(sessions()).toEqual([['CORRECTIVE', 'cancel']]));
});

test.each([
  ['online', [0]],
  ['offline', []],
])('a film that breaks off %s is told of', async (state, counted) => {
  await openPlayer();
  play();
  await untilPlaying('Hip opener');
  if (state === 'offline') act(() => network.goOffline());
  act(() => video.fail());
  await waitFor(() =>
    expect(events('brask_corrective_player_action')).toMatchObject([{ action: 'player_error' }]),
  );
  await waitFor(() =>
    expect(metrics.values('correctivePlayerPlayback', 'SuccessRate')).toEqual([1, ...counted]),
  );
});

test.each([
  ['android', 1],
  ['ios', 0],
] as const)('on %s the height of a film is recorded %i times', async (system, count) => {
  platform.set(system);
  await openPlayer();
  play();
  await untilPlaying('Hip opener');
  const names = ['brask_ce_resolution', 'brask_ce_resolution_Hip_opener'];
  expect(names.map((name) => metrics.values(name, 'videoResolution').length)).toEqual([
    count,
    count,
  ]);
});

describe('a film over the whole page', () => {
  const open = (autoPlay?: boolean) =>
    renderPages(
      { MultipleVideoPlayer: { screen: FullscreenVideoOpener } },
      'MultipleVideoPlayer',
      {
        videoUrl: mediaAddresses.clip('welcome', 90),
        videoName: 'Welcome',
        contentType: 'Welcome',
        autoPlay,
      },
      { beneath: ['Home'], keepsStore: true },
    );
  const untilStatus = (status: string) =>
    waitFor(() => expect(video.players()).toMatchObject([{ status }]));

  test('stops in the background, goes on in front, and closes the page at its end', async () => {
    const { pageNames } = await open(true);
    await untilStatus('playing');
    act(() => appState.set('background'));
    await untilStatus('paused');
    act(() => appState.set('active'));
    await untilStatus('playing');
    act(() => video.finish());
    await waitFor(() => expect(pageNames()).toEqual(['Home']));
  });

  test('can be closed', async () => {
    const { pageNames } = await open(true);
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    await waitFor(() => expect(pageNames()).toEqual(['Home']));
  });

  test("doesn't play unless it's told to", async () => {
    await open();
    expect(video.players()).toEqual([]);
  });
});
