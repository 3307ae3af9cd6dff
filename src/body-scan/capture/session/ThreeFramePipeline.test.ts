import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { mockSimulatorCameraMetadata, type FrameOrientation } from '../../common';
import { ThreeFramePipelineConstructor } from './index';
import type { ReservedLocation } from './types';

type Uploader = Parameters<typeof ThreeFramePipelineConstructor>[2];

const frameOf = (orientation: string) => ({
  orientation,
  uri: `/documents/${orientation}`,
  timestamp: 1,
  metadata: mockSimulatorCameraMetadata,
});

const reserve = async (assetId: string): Promise<ReservedLocation> => ({
  assetId,
  easLocation: { bucket: 'bucket', region: 'region', key: assetId },
});

const reserveAll = (reserveOne = reserve) => ({
  frontImage: reserveOne('front'),
  leftImage: reserveOne('left'),
  rightImage: reserveOne('right'),
  backImage: reserveOne('back'),
});

const keep = async <Frame>(frame: Frame) => frame;

function begin(upload: Uploader = async () => {}) {
  const uploader = vi.fn(upload);
  const pipeline = ThreeFramePipelineConstructor(reserveAll(), keep, uploader);
  return {
    pipeline,
    collect: (...sides: FrameOrientation[]) =>
      sides.forEach((side) => pipeline.collectFrame(frameOf(side))),
    sent: () => uploader.mock.calls.map(([, { assetId }]) => assetId),
  };
}

test.each([
  ['frontImage', 'rightImage', 'backImage', 'leftImage'],
  ['frontImage', 'leftImage', 'backImage', 'rightImage'],
] as const)('a result needs %s, %s and %s, and not the %s', async (front, side, back, last) => {
  const { pipeline, collect } = begin();
  collect(front, side, back);
  const required = await pipeline.waitForRequiredFramesUpload();
  expect([...required.keys()]).toEqual([front, side, back]);
  expect(pipeline.extractedAllFrames()).toBe(false);
  expect((await pipeline.waitForCachedFrames()).size).toBe(3);

  collect(last);
  expect(pipeline.extractedAllFrames()).toBe(true);
  const all = ['frontImage', 'leftImage', 'rightImage', 'backImage'];
  expect([...(await pipeline.waitForAllFramesUpload()).keys()]).toEqual(all);
  expect([...(await pipeline.waitForCachedFrames()).keys()]).toEqual(all);
});

test("the stores' build sends no fourth frame, and keeps it all the same", async () => {
  simulatedPhone.build.setType('store');
  const { pipeline, collect, sent } = begin();
  collect('frontImage', 'rightImage', 'backImage', 'leftImage');
  expect((await pipeline.waitForAllFramesUpload()).size).toBe(4);
  expect(sent().toSorted()).toEqual(['back', 'front', 'right']);
});

test('a fourth frame that could not be sent still belongs to the scan', async () => {
  const { pipeline, collect } = begin(async (_, { assetId }) => {
    if (assetId === 'left') throw new TypeError('no network');
  });
  collect('frontImage', 'rightImage', 'backImage', 'leftImage');
  expect((await pipeline.waitForCachedFrames()).size).toBe(4);
  await expect(pipeline.waitForAllFramesUpload()).rejects.toThrow(
    'Last frame extraction failed Error: Last frame upload failed TypeError: no network',
  );
});

test('without a session it fails before any frame has come, and nobody has to listen', async () => {
  const noSession = () => Promise.reject(new TypeError('no session'));
  const pipeline = ThreeFramePipelineConstructor(reserveAll(noSession), keep, async () => {});
  const failure = 'Frame extraction failed Error: Asset upload failed TypeError: no session';
  await expect(pipeline.waitForRequiredFramesUpload()).rejects.toThrow(failure);
  await expect(pipeline.waitForCachedFrames()).rejects.toThrow(failure);
  // An unhandled rejection would fail this test.
  await new Promise((resolve) => setTimeout(resolve));
});

test('a picture of no known side is refused, and a second one of a side changes nothing', async () => {
  const { pipeline, collect, sent } = begin();
  expect(() => pipeline.collectFrame(frameOf('toString'))).toThrow('Unknown frame orientation');
  collect('frontImage', 'frontImage', 'backImage', 'leftImage');
  await pipeline.waitForRequiredFramesUpload();
  expect(sent()).toHaveLength(3);
});
