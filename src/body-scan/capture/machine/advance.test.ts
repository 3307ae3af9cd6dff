import { expect, test } from 'vitest';

import type { TwirlFrame } from '#native';

import { advance } from './advance';
import { type CaptureState, INITIAL_STATE } from './CaptureState';
import { timersOf } from './timersOf';
import type { CaptureEvent } from './vocabulary';

const setup = { directory: '/capture', detectionType: 'Full', waitsForExposure: true } as const;
const adjustment = {
  adjusted: true,
  adjustmentPoint: { x: 0.5, y: 0.4 },
  exposureAdjustmentTimes: [900],
};

const after = (state: CaptureState, ...events: CaptureEvent[]) =>
  events.reduce((before, event) => advance(before, event).state, state);

const effectsOf = (state: CaptureState, event: CaptureEvent) =>
  advance(state, event).effects.map(({ type }) => type);

const frame = (orientation: string): TwirlFrame => ({
  orientation,
  uri: `file:///capture/${orientation}.jpg`,
  timestamp: 0,
  metadata: {
    iso: 64,
    aperture: 1.8,
    exposureDurationSeconds: 0.008,
    lowLightMode: false,
    capture: {
      avgRaw: { alpha: 0, beta: 0, gamma: 0 },
      orientationMetadata: {
        rotationMatrix: [
          [1, 0, 0],
          [0, 1, 0],
          [0, 0, 1],
        ],
        eulerDegrees: [0, 0, 0],
        gravity: [0, -1, 0],
        quaternions: [1, 0, 0, 0],
      },
      avgCalcDurationMs: 12,
    },
  },
});

const posing = after(
  INITIAL_STATE,
  { type: 'prepared', setup },
  { type: 'aligned' },
  { type: 'feedbackChanged', feedback: 'poseFound' },
);
const counted = after(posing, { type: 'secondPassed', secondsRemaining: 0 });
const turning = after(counted, { type: 'exposureAdjusted', adjustment });

test('the turn waits for the exposure, however late or early that comes, but not for ever', () => {
  expect([counted.phase, turning.phase]).toEqual(['countdown', 'extracting']);
  const early = after(posing, { type: 'exposureAdjusted', adjustment });
  expect(early.phase).toBe('countdown');
  expect(after(early, { type: 'secondPassed', secondsRemaining: 0 }).phase).toBe('extracting');

  const firesNext = (state: CaptureState) => timersOf(state).map(({ event }) => event.type);
  expect([firesNext(posing), firesNext(counted)]).toEqual([['secondPassed'], ['poseLimitPassed']]);
  expect(after(counted, { type: 'poseLimitPassed' }).phase).toBe('timeout');
});

test('a picture of no side is deleted, but not one that is reported twice', () => {
  const seen = after(turning, { type: 'frameTaken', frame: frame('frontImage') });
  for (const orientation of ['topImage', 'toString']) {
    expect(effectsOf(seen, { type: 'frameTaken', frame: frame(orientation) })).toEqual(['drop']);
  }
  expect(effectsOf(seen, { type: 'frameTaken', frame: frame('frontImage') })).toEqual([]);
  expect(effectsOf(posing, { type: 'frameTaken', frame: frame('leftImage') })).toEqual(['drop']);
});

test('a capture ends once, and what comes late changes nothing', () => {
  const canceled = after(turning, { type: 'cancelPressed' });
  const timedOut = after(turning, { type: 'turnLimitPassed' });
  const late: CaptureEvent[] = [
    { type: 'turnEnded' },
    { type: 'turnLimitPassed' },
    { type: 'computationFailed' },
    { type: 'feedbackChanged', feedback: 'poseFound' },
  ];
  for (const state of [canceled, timedOut]) {
    for (const event of late) expect(advance(state, event)).toEqual({ state, effects: [] });
  }
  expect(effectsOf(timedOut, { type: 'cancelPressed' })).toEqual(['tidy', 'leave']);
});

test('once the turn is done, whoever closes the page, also in a hurry, only leaves it', () => {
  for (const phase of ['computing', 'storing', 'stalled', 'refused'] as const) {
    const turned: CaptureState = { ...turning, phase };
    expect(effectsOf(turned, { type: 'cancelPressed' })).toEqual(['leave']);
    const left = after(turned, { type: 'cancelPressed' });
    expect(left.phase).toBe(phase);
    for (const type of ['cancelPressed', 'unattended', 'closed'] as const) {
      expect(advance(left, { type })).toMatchObject({ state: { phase }, effects: [] });
    }
  }
});
