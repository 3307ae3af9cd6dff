import { act, render, screen } from '@testing-library/react';
import { decode, encode } from 'js-base64';
import { beforeEach, expect, test, vi } from 'vitest';

import { openDirectory, writeFile } from '#native/files';
import { mediaAddresses, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { NativePicture } from './index';

const host = simulatedCloud.service('mediaHost');

beforeEach(() => void vi.useFakeTimers());

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

function show(uri: string) {
  const heard: string[] = [];
  const draw = (address: string) => (
    <NativePicture
      uri={address}
      kind="vector"
      accessibilityLabel="Hills"
      onLoad={() => heard.push('loaded')}
      onError={({ name }) => heard.push(name)}
    />
  );
  const { rerender } = render(draw(uri));
  return { heard, change: (next: string) => rerender(draw(next)) };
}

function shownFile() {
  const picture = screen.getByRole('img', { name: 'Hills' });
  expect(picture.querySelector('svg')).toBeNull();
  return decode(picture.querySelector('img')?.src.split(',')[1] ?? '');
}

test('shows the picture, in the ratio asked for, without putting it into the page', async () => {
  const { heard } = show(mediaAddresses.picture('walk', 2));
  await pass(0);
  expect(heard).toEqual(['loaded']);
  expect(shownFile()).toContain('viewBox="0 0 720 360"');
});

test('shows a stored picture, whatever the network does', async () => {
  const path = `${await openDirectory('scans')}/front`;
  await writeFile(path, encode('<svg>Front</svg>'));
  simulatedPhone.network.goOffline();
  const { heard } = show(`file://${path}`);
  await pass(0);
  expect(heard).toEqual(['loaded']);
  expect(shownFile()).toContain('Front');
});

test.each([
  ['missing', () => {}],
  ['broken', () => {}],
  ['offline', () => simulatedPhone.network.goOffline()],
  ['no picture', () => host.answerNonsense()],
  ['never answered', () => host.silence()],
])('one that is %s fails, once', async (name, prepare) => {
  prepare();
  const { heard } = show(mediaAddresses.picture(name));
  await pass(60);
  expect(heard).toEqual(['PictureLoadError']);
});

test('a slow picture does not overtake the one that replaced it', async () => {
  const { heard, change } = show(mediaAddresses.picture('slow', 2));
  await pass(1);
  change(mediaAddresses.picture('walk', 1));
  await pass(5);
  expect(heard).toEqual(['loaded']);
  expect(shownFile()).toContain('viewBox="0 0 720 720"');
});

test('two that show the same picture download it once, and one that comes later anew', async () => {
  const uri = mediaAddresses.picture('walk', 2);
  const draw = (count: number) =>
    ['a', 'b'].slice(0, count).map((key) => <NativePicture key={key} uri={uri} kind="vector" />);
  const { container, rerender } = render(draw(2));
  await pass(0);
  expect([container.querySelectorAll('img').length, host.requests().length]).toEqual([2, 1]);

  rerender(draw(0));
  rerender(draw(1));
  await pass(0);
  expect([container.querySelectorAll('img').length, host.requests().length]).toEqual([1, 2]);
});
