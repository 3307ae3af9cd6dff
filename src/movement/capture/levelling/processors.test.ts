/*
 * Checks the two rules that judge a detected body: whether all of it is inside the frame, and
 * whether head and ankles are seen. Answers go through `parseKeyPoints` first, so broken ones are
 * covered too.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { parseKeyPoints } from './keyPoints';
import { hasHeadAndAnkles, isWhollyInFrame } from './processors';

const seen = (x = 0.5, y = 0.5, maxConfidence = 0.95) => ({ maxPoint: [x, y], maxConfidence });
/**
 * Replaces the first points and fills up to 14 with good ones. The order is that of `KeyPoint`:
 * head, neck, right shoulder.
 */
const body = (...first: unknown[]) => [
  ...first,
  ...Array.from({ length: 14 - first.length }, () => seen()),
];

/** Gives what each rule says of a detector's answer. */
function judge(answer: unknown) {
  // A string is passed on as it is, which allows for an answer that isn't valid JSON.
  const points = parseKeyPoints(typeof answer === 'string' ? answer : JSON.stringify(answer));
  return [isWhollyInFrame(points), hasHeadAndAnkles(points)];
}

// The two flags are the expected results of `isWhollyInFrame` and `hasHeadAndAnkles`, in this
// order.
test.each<[string, unknown, boolean, boolean]>([
  ['all of a person', body(), true, true],
  ["the frame's corners", body(seen(0.1875, 0.0703125), seen(0.8125, 0.96875)), true, true],
  ['a head just above the frame', body(seen(0.5, 0.07)), false, true],
  ['a head outside the picture', body(seen(0.5, -0.1)), false, false],
  ['a hidden shoulder', body(seen(), seen(), seen(0.5, 0.5, 0)), false, true],
  ['a neck without a place', body(seen(), { maxConfidence: 0.9 }), false, true],
  ['points that are all uncertain', body().map(() => seen(0.5, 0.5, 0.7)), false, true],
  ['thirteen points', body().slice(1), false, false],
  ['nobody', [], false, false],
  ['a broken point', body(seen(), 'neck'), false, true],
  ['a broken answer', '{"points":', false, false],
])('%s', (_, answer, isInside, hasEnds) => {
  expect(judge(answer)).toEqual([isInside, hasEnds]);
});

test('Android has to be surer of head and feet', () => {
  // Only the top of the head is doubtful here.
  const doubtful = body(seen(0.5, 0.5, 0.5));
  simulatedPhone.platform.set('ios');
  expect(judge(doubtful)[1]).toBe(true);
  simulatedPhone.platform.set('android');
  expect(judge(doubtful)[1]).toBe(false);
});
