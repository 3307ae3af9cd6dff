/*
 * Checks the simulated scene by placing a person and reading the points that the camera would see,
 * then two other traits of the phone: when saving a photo needs permission, and which platform can
 * lack body models. Fake timers make the bends exact.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { PhotoLibrary, VbcDeviceCapabilities } from '#native';

import { simulatedPhone } from '../simulatedPhone';

const { capabilities, files, permissions, person, photoLibrary, platform } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

/** The strictest reader wants each point within this box. */
function isWithinBox() {
  return person.scene().points.every(({ place: [x, y], confidence }) => {
    return confidence >= 0.8 && x >= 0.1875 && x <= 0.8125 && y >= 0.0704 && y <= 0.96875;
  });
}

test.each(['standing', 'ready', 'armsUp'] as const)(
  'all of a person who stands there is in the picture, from every side: %s',
  (pose) => {
    person.stand('inFrame');
    person.pose(pose);
    for (const side of ['front', 'left', 'back', 'right'] as const) {
      // A turn of 0 ms is complete at once, so each side can be read without letting time pass.
      person.turn(side, 0);
      expect([person.scene().facing, isWithinBox()]).toEqual([side, true]);
    }
    // This framing moves every point down by a quarter of the picture, which pushes the feet out.
    person.stand('halfOut');
    expect(isWithinBox()).toBe(false);
  },
);

test('a bend counts once the knees are straight again', () => {
  person.stand('inFrame');
  person.bend(2, 1000, [0, 3]);
  const hips = () => person.scene().points.find(({ name }) => name === 'leftHip')?.place[1] ?? 0;
  const upright = hips();
  // Half of a 1000 ms bend is its deepest point. It counts only at 1000 ms, when the knees are
  // straight.
  vi.advanceTimersByTime(500);
  expect(hips()).toBeGreaterThan(upright + 0.1);
  expect(person.scene().bendsDone).toBe(0);

  vi.advanceTimersByTime(500);
  expect(person.scene()).toMatchObject({ bendsDone: 1, severities: [0, 3] });
  // Time beyond the two ordered bends adds none, and the hips rest exactly where they began.
  vi.advanceTimersByTime(5000);
  expect([person.scene().bendsDone, hips()]).toEqual([2, upright]);
});

test.each([
  { name: 'android', version: 34, asks: false },
  { name: 'android', version: 28, asks: true },
  { name: 'ios', version: 17, asks: true },
] as const)('$name $version lets photos be saved without asking: not $asks', async (phone) => {
  platform.set(phone.name, { version: phone.version });
  files.put('/documents/kept/front.jpg', { size: 3, content: 'b2xk' });
  const save = () => PhotoLibrary.save('/documents/kept/front.jpg');

  const outcome = await save().then(
    () => 'saved',
    ({ code }) => code,
  );
  expect(outcome).toBe(phone.asks ? 'PERMISSION_DENIED' : 'saved');
  permissions.set('camera_roll', 'granted');
  // With the permission granted, the same save must succeed on each phone.
  await save();
  expect(photoLibrary.photos().at(-1)).toMatchObject({ name: 'front.jpg', size: 3 });
});

test('only an Android phone may be unable to draw a body model', () => {
  capabilities.setDrawsBodyModels(false);
  expect(VbcDeviceCapabilities.BODY_MODEL_RENDERING).toBe(false);
  // The setting still says no, but iOS doesn't heed it.
  platform.set('ios');
  expect(VbcDeviceCapabilities.BODY_MODEL_RENDERING).toBe(true);
});
