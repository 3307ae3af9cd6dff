/*
 * This checks that a deletion noted by a fast clock is moved back once the clock is right, both in
 * a running application and after a new start.
 */
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killApplication, launch } from '#simulator/testing';

const { appState, clock, storage } = simulatedPhone;

const start = () => launch(() => import('#platform/uploads'));

function readNote(): Date {
  const [, time] =
    Object.entries(storage.entries()).find(([key]) => key.startsWith('lastDeletion:')) ?? [];
  return new Date(Number(time));
}

test.each(['runs', 'is killed'])(
  'when a fast clock is set right while the application %s, a deletion before costs nothing later',
  async (state) => {
    simulatedPhone.reset({ onboarded: true });
    clock.set('2025-06-13T14:00');
    await (await start()).withoutUploads('All', async () => {});
    expect(readNote().getHours()).toBe(14);

    appState.set('background');
    if (state === 'is killed') killApplication();
    clock.set('2025-06-13T11:00');
    appState.set('active');
    if (state === 'is killed') await start();
    // The note says 14:00, which is in the future at 11:00, so the check on return or at the start
    // replaces it with 11:00.
    await vi.waitFor(() => expect(readNote().getHours()).toBe(11));

    clock.set('2025-06-13T13:00');
    const { findLastDeletion } = await import('#platform/uploads');
    // Had the note stayed at 14:00, this call at 13:00 would move it to 13:00, and data from the
    // two hours since 11:00 would count as deleted.
    expect(await findLastDeletion('person-maya')).toBe(readNote().getTime());
    expect(readNote().getHours()).toBe(11);
  },
);
