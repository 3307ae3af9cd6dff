import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { Caption } from '#camera-workouts/base';
import type { RHostedAsset } from '#camera-workouts/slice';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { actions, change, pass, renderInWorkout } from './inWorkout.fixtures';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';

const hosted = (assetId: string, hostedUri: string | null): RHostedAsset => ({
  assetId,
  hostedUri,
  localUri: null,
  shouldBeCached: false,
});
const clip = (name: string, seconds = 6) => hosted(name, mediaAddresses.clip(name, seconds));

async function play(props: Partial<VideoPlayerProps>, apis = {}) {
  const heard: string[] = [];
  const draw = (more?: Partial<VideoPlayerProps>) => (
    <VideoPlayer
      playerName="one"
      videoDescriptiveName="clip"
      onVideoLoad={(length) => heard.push(`loaded ${length}`)}
      onVideoFirstProgress={() => heard.push('moves')}
      onVideoEnd={() => heard.push('ended')}
      onVideoError={() => heard.push('failed')}
      {...props}
      {...more}
    />
  );
  const { rerender, ...view } = await renderInWorkout(draw(), 'WARMUP', apis);
  async function give(more: Partial<VideoPlayerProps>) {
    rerender(draw(more));
    await pass(0);
  }
  return { ...view, heard, give };
}

const position = () => simulatedPhone.video.players()[0]?.position;

test('a clip plays from where it was told to, and is loaded anew without going back', async () => {
  const source = clip('warmup');
  const { heard, give } = await play({ source, skipTo: 1000 });
  await pass(1);
  expect(position()).toBe(2);

  await give({ attempt: 1 });
  await pass(1);
  expect(position()).toBe(3);

  // The jump takes a moment.
  await give({ attempt: 1, skipTo: 500 });
  await pass(1.75);
  expect(position()).toBe(1.5);
  await pass(5);
  expect(heard).toEqual(['loaded 6000', 'moves', 'loaded 6000', 'ended']);

  await give({ attempt: 0, source: clip('cooldown'), skipTo: undefined });
  await pass(1);
  expect(position()).toBe(1);
  expect(heard.slice(4)).toEqual(['loaded 6000', 'moves']);
});

test.each([
  ['that is broken', clip('broken')],
  ['without an address', hosted('lost', null)],
])('a clip %s fails when it is its turn, and at each attempt', async (_, source) => {
  const { heard, give, reported } = await play({ source, paused: true });
  expect(heard).toEqual([]);
  expect(reported).toContain('load failed videoLoadStream');

  await give({ paused: false });
  await give({ paused: false, attempt: 1 });
  await pass(1);
  expect(heard).toEqual(['failed', 'failed']);
});

test('captions are those of the clip that plays, however late the last ones come', async () => {
  const answers = new Map<string, (captions: Caption[]) => void>();
  const captionsParser = {
    fetchAndParseCaptions: (_: string, mediaId: string) =>
      new Promise<Caption[]>((resolve) => answers.set(mediaId, resolve)),
    findSubtitlesForTimestamp: (_: number, captions: readonly Caption[]) => captions[0]?.text ?? '',
  };
  const say = (text: string) => answers.get(text)?.([{ startsAt: 0, endsAt: 9, text }]);
  const source = clip('warmup');
  const { give } = await play({ source, captionsSource: hosted('old', 'a') }, { captionsParser });
  await change(actions.setIsCcEnabled(true));

  await give({ captionsSource: hosted('new', 'b') });
  say('new');
  await pass(0);
  say('old');
  await pass(0);
  screen.getByText('new');
  await change(actions.setIsCcEnabled(false));
  expect(screen.queryByText('new')).toBeNull();
});
