import { describe, expect, test } from 'vitest';

import { calculateCropData } from './calculateCropData';
import { idealPoseImageSize, idealPoseLandmarks, type Landmarks } from './poses';

const ideal = idealPoseLandmarks.armsApart;
const FRAME = { width: 360, height: 480 };

const move = (landmarks: Landmarks, down: number, size = 1): Landmarks =>
  Object.fromEntries(
    Object.entries(landmarks).map(([name, { x, y }]) => [
      name,
      { x: x * size, y: y * size + down },
    ]),
  );
const fit = (landmarks: Landmarks, image = idealPoseImageSize) =>
  calculateCropData('front', 'armsApart', landmarks, image, FRAME);

describe('a photo in its frame', () => {
  test.each(['front', 'back', 'left', 'right'] as const)(
    'is a fifth larger than the frame when the person stands like the pose: %s',
    (view) => {
      const { scale } = calculateCropData(
        view,
        'armsApart',
        ideal[view],
        idealPoseImageSize,
        FRAME,
      );
      expect(scale).toBeCloseTo((1.2 * FRAME.height) / idealPoseImageSize.height);
    },
  );

  test('has the neck at two fifths of the width and a fifth of the height', () => {
    const { tx, ty, scale } = fit(move(ideal.front, 0.1));
    const { width, height } = idealPoseImageSize;
    expect(tx + scale * 0.5 * width).toBeCloseTo(0.4 * FRAME.width);
    expect(ty + scale * 0.3 * height).toBeCloseTo(0.2 * FRAME.height);
  });

  test('shows a far body as large as a near one', () => {
    expect(fit(move(ideal.front, 0.2, 0.5)).scale / fit(ideal.front).scale).toBeCloseTo(2);
  });

  test('leaves no gap above or below, and the neck keeps its place across', () => {
    const high = fit(move(ideal.front, -0.15));
    expect(high.ty).toBeCloseTo(0);

    const low = fit(move(ideal.front, 0.5));
    expect(low.ty + low.scale * (idealPoseImageSize.height - 1)).toBeCloseTo(FRAME.height);
    expect(low.tx + low.scale * 0.5 * idealPoseImageSize.width).toBeCloseTo(0.4 * FRAME.width);
  });

  test('takes the pose for a person of whom nothing is known', () => {
    expect(fit({})).toEqual(fit(ideal.front));
    expect(fit({ neck: { x: 0.5, y: 0.2 } })).toEqual(fit(ideal.front));
  });
});
