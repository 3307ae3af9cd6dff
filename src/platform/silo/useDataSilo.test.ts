/*
 * Checks the hook in rendered screens: what each one draws, in order, and which loads it causes.
 * Most tests end the loads by hand, while the last uses the simulated service and a real change of
 * person.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { meshLineClient, QueryProfileInfoForSettings } from '#platform/health-data';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { createDataSilo, resolveMeshLineCachePolicy, type DataSilo } from './index';
import { createStepsSilo, MONDAY, summarize, TUESDAY } from './silo.fixtures';

/** Draws a screen that creates a new request each time. */
function show(silo: DataSilo<{ day: string }, number>, shouldLoad?: boolean) {
  const drawn: string[] = [];
  const screen = renderHook(
    ({ day }) => {
      const frame = `${day} ${summarize(silo.use({ day }, shouldLoad))}`;
      // Repeated frames are left out, so the tests don't depend on how often React renders, but a
      // brief wrong frame would still be recorded.
      if (drawn.at(-1) !== frame) drawn.push(frame);
    },
    { initialProps: MONDAY },
  );
  return { ...screen, drawn };
}

test('a screen loads, and the next one shows the data without "Loading"', async () => {
  const { silo, answer, countLoads } = createStepsSilo();
  const first = show(silo);
  await act(() => answer(0, 500));

  expect(first.drawn).toEqual(['Monday Loading', 'Monday 500']);
  // The second screen has the data in its very first frame, without a "Loading" before it.
  expect(show(silo).drawn).toEqual(['Monday 500']);
  expect(countLoads()).toBe(1);
});

test('a new key never shows the data or the late answer of the old one', async () => {
  const { silo, answer } = createStepsSilo();
  const { drawn, rerender } = show(silo);
  await act(() => answer(0, 500));
  rerender(TUESDAY);
  // Monday is cached, so returning to it begins no load. Load 1 belongs to Tuesday, and its 700
  // must not appear on a screen that shows Monday again.
  rerender(MONDAY);
  await act(() => answer(1, 700));

  expect(drawn).toEqual(['Monday Loading', 'Monday 500', 'Tuesday Loading', 'Monday 500']);
});

test('a screen that only watches, or has closed, loads nothing', async () => {
  const { silo, fail, countLoads } = createStepsSilo();
  const tile = show(silo, false);
  expect(countLoads()).toBe(0);

  // The closed screen had begun load 0, which runs on, so the tile hears its error. The
  // invalidation then finds only the watching tile and begins no load.
  show(silo).unmount();
  await act(() => fail(0));
  await act(() => silo.invalidate(MONDAY));
  expect(tile.drawn).toEqual(['Monday Loading', 'Monday Error']);
  expect(countLoads()).toBe(1);
});

test('after a change of person the screen shows theirs, from the service', async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const silo = createDataSilo<{ day: string }, number>({
    // The key is the same for both people, so only emptying the silo can keep the first person's
    // height off the second one's screen.
    buildKey: () => 'Height',
    async loadData(_, { fetchPolicy }) {
      const { data } = await meshLineClient.query({
        query: QueryProfileInfoForSettings,
        fetchPolicy: resolveMeshLineCachePolicy(fetchPolicy),
      });
      // The second person has no height entry, so 0 stands for the missing amount and shows that a
      // new answer has arrived.
      return { type: 'Success', data: data.height.edges[0]?.amount ?? 0, expirationDate: null };
    },
  });
  const { drawn } = show(silo);
  await waitFor(() => expect(drawn.at(-1)).toBe('Monday 1.68'));

  await act(() => Authentication.setCurrentPersonId('person-theo'));
  await waitFor(() => expect(drawn.at(-1)).toBe('Monday 0'));
});
