import { act, render } from '@testing-library/react';
import { type ComponentProps, createRef } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { SoundPlayer } from '#native';
import { listFiles, openDirectory, readFile } from '#native/files';
import { simulatedPhone } from '#simulator/phone';

import { TwirlView, type TwirlViewHandle } from './index';

const { appState, call, camera, files, permissions, person, steps } = simulatedPhone;

let directory = '';

beforeEach(async () => {
  permissions.set('camera', 'granted');
  directory = await openDirectory('capture');
  vi.useFakeTimers();
});

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

function film() {
  const heard: string[] = [];
  const handle = createRef<TwirlViewHandle>();
  const draw = (phase: ComponentProps<typeof TwirlView>['phase']) => (
    <TwirlView
      ref={handle}
      directory={directory}
      phase={phase}
      onFeedback={(feedback) => heard.push(feedback)}
      onExposureAdjustment={() => heard.push('exposure')}
      onFrame={({ orientation }) => heard.push(orientation)}
      onVideo={({ type }) => heard.push(type)}
      onTurnEnd={() => heard.push('turnEnd')}
      onError={({ code }) => heard.push(code)}
    />
  );
  const { rerender, unmount } = render(draw('preTwirl'));
  return {
    heard,
    unmount,
    command: (name: Parameters<TwirlViewHandle['dispatch']>[0]) => handle.current?.dispatch(name),
    async search() {
      await pass(1);
      handle.current?.dispatch('startFullBodyDetection');
      await pass(4);
    },
    async turn() {
      rerender(draw('twirl'));
      await pass(1);
    },
  };
}

const say = (name: string) => SoundPlayer.playSound(`/assets/${name}-2f.mp3`);

test('a person who hears each prompt is filmed from four sides', async () => {
  const { heard, search, turn, command } = film();
  await search();
  expect(heard.splice(0)).toEqual(['searching', 'poseFound', 'exposure']);

  await turn();
  expect(heard.splice(0)).toEqual(['preTwirl', 'frontImage']);
  await pass(5);
  expect(heard).toEqual([]);
  for (const prompt of ['vbc_turn_right', 'vbc_turn_backwards', 'vbc_turn_right_again']) {
    await say(prompt);
    await pass(2.5);
  }
  command('stopTwirl');
  await pass(0);
  expect(heard).toEqual(['leftImage', 'backImage', 'rightImage', 'turnEnd', 'twirl']);

  const stored = await listFiles(directory);
  expect(stored).toHaveLength(6);
  const frame = stored.find(({ name }) => name.startsWith('left'));
  expect(await readFile(`${directory}/${frame?.name}`)).toMatch(/^\/9j\//);
  expect(camera.status()).toBe('off');
});

test.each([
  ['gone', ['searching']],
  ['halfOut', ['searching', 'phonePlacement']],
  ['tooClose', ['searching', 'phonePlacement']],
] as const)('a person who is %s is not found', async (where, expected) => {
  person.stand(where);
  person.pose('ready');
  const { heard, search } = film();
  await search();
  expect(heard).toEqual(expected);
});

test('a hand on the lens, or arms that drop, are told at once, and so is their end', async () => {
  const { heard, search } = film();
  await search();
  heard.splice(0);
  camera.cover(1000);
  await pass(2);
  person.pose('standing');
  await pass(1);
  person.obey();
  await pass(1);
  expect(heard).toEqual(['cameraOcclusion', 'poseFound', 'searching', 'poseFound']);
});

test('a side can be missing, and the turn can end early', async () => {
  const { heard, search, turn } = film();
  camera.skipFrame('frontImage');
  await search();
  await turn();
  person.turn('left', 500);
  await pass(2);
  camera.endTurnEarly();
  await pass(1);
  expect(heard.slice(3)).toEqual(['preTwirl', 'leftImage', 'turnEnd', 'twirl']);
});

test.each([
  ['NO_PERMISSION', () => permissions.set('camera', 'denied')],
  ['IN_USE', () => camera.inUseElsewhere()],
  ['CLOSED', () => appState.set('background')],
])('without the camera there is one error: %s', async (code, interrupt) => {
  interrupt();
  const refused = film();
  await pass(1);
  expect(refused.heard).toEqual([code]);
});

test('a call that is answered ends the filming, and one that is declined does not', async () => {
  const { heard, search } = film();
  await search();
  heard.splice(0);
  call.ring();
  call.decline();
  await pass(1);
  expect(heard).toEqual([]);
  call.ring();
  call.answer();
  call.hangUp();
  await pass(1);
  expect(heard).toEqual(['CLOSED']);
});

test('what is still to be written when the view goes is never written', async () => {
  const { heard, search, turn, unmount } = film();
  await search();
  const stop = steps.stopBefore('frontImage');
  await turn();
  await stop.reached;
  unmount();
  stop.goOn();
  await pass(1);
  expect(heard).not.toContain('frontImage');
  expect(files.paths(directory).some((path) => path.includes('frontImage'))).toBe(false);
});
