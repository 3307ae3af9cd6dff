import { expect, test } from 'vitest';

import { roomsLoadedBy } from '#simulator/testing';

test('the figures come without a component, a graph or a picture', () => {
  const drawing = roomsLoadedBy('#activity/data').filter((room) =>
    /^#(ui\/(?!strings|tokens)|biometrics\/graphs|activity\/(?!strings)|home|live-workout)/.test(
      room,
    ),
  );
  expect(drawing).toEqual([]);
});
