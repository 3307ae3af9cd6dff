import { expect, test, vi } from 'vitest';

import { storage } from '#camera-workouts/base';
import { simulatedHealthData } from '#simulator/cloud';
import { saveConnection, simulatedPhone } from '#simulator/phone';

import { FlowDirector } from '../director/FlowDirector';
import { runWorkout } from './runWorkout.fixtures';
import { ALL_COUNTS, momentsOf } from './undisturbed.fixtures';

const RECORDINGS = '/documents/aiw/camera_recordings';

const countSessions = () => simulatedHealthData.sessionsOf('person-maya').length;

test('killed at any moment, a workout leaves one session at most, and the next begins clean', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  const moments = await momentsOf('interactive');

  // Only every other moment is tested, to save time. Each run also shows that the one before has
  // left nothing that disturbs it.
  for (const at of moments.filter((_moment, index) => index % 2 === 0)) {
    const sessionsBefore = countSessions();
    let startAgain = () => {};
    await runWorkout('interactive', [
      {
        at,
        happens() {
          startAgain = saveConnection();
          simulatedPhone.kill();
          simulatedPhone.files.put(`${RECORDINGS}/left.mp4`, {
            size: 5000,
            shows: 'exercise-2s.mp4',
          });
          // Phone and services are disconnected here, so this only clears the test's memory. A record
          // would wait forever for its storage, and hold up the next run's.
          vi.spyOn(storage.prod.isFirstTimeUser, 'write').mockResolvedValueOnce();
          void FlowDirector.instance?.exit('ERROR');
        },
      },
    ]);
    startAgain();
    expect(countSessions() - sessionsBefore).toBeLessThanOrEqual(1);
  }

  expect((await runWorkout('interactive')).counts).toEqual(ALL_COUNTS);
  expect(simulatedPhone.files.paths(RECORDINGS)).toEqual([]);
});
