import { expect, test } from 'vitest';

import { calculateCropData } from './calculateCropData';
import { idealPoseImageSize, idealPoseLandmarks } from './idealPose';

const { front } = idealPoseLandmarks.armsApart;
const frame = { width: 200, height: 400 };
const fit = (image = idealPoseImageSize, landmarks = front) =>
  calculateCropData('front', 'armsApart', landmarks, image, frame);

test('who stands as the reference does is drawn a fifth larger, with the neck in its place', () => {
  const { tx, ty, scale } = fit();
  expect(scale).toBeCloseTo((1.2 * 400) / idealPoseImageSize.height);
  expect(tx + scale * 0.5 * idealPoseImageSize.width).toBeCloseTo(0.4 * 200);
  expect(ty + scale * 0.23 * idealPoseImageSize.height).toBeCloseTo(0.2 * 400);
});

test('half the pixels are drawn twice as large, and a photo without landmarks as the reference', () => {
  const half = { width: idealPoseImageSize.width / 2, height: idealPoseImageSize.height / 2 };
  expect(fit(half).scale).toBeCloseTo(2 * fit().scale);
  expect(fit(idealPoseImageSize, {}).scale).toBeCloseTo(fit().scale);
});

test('no photo ends within the frame, above or below', () => {
  const high = { ...front, neck: { x: 0.5, y: 0.05 } };
  expect(fit(idealPoseImageSize, high).ty).toBeCloseTo(0);

  const short = { width: 720, height: 700 };
  const { tx, ty, scale } = fit(short);
  expect(ty + scale * (short.height - 1)).toBeGreaterThanOrEqual(400 - 1e-9);
  expect(tx + scale * 0.5 * short.width).toBeCloseTo(0.4 * 200);
});

test.each([200, 250, 300, 390])('nor beside it, %i wide', (width) => {
  const { tx, scale } = calculateCropData('front', 'armsApart', front, idealPoseImageSize, {
    ...frame,
    width,
  });
  expect(tx).toBeLessThanOrEqual(0);
  expect(tx + scale * idealPoseImageSize.width).toBeGreaterThanOrEqual(width - 1e-9);
});
