import { expect, it } from 'vitest';

import { askAs } from '../askAs';
import { sessionsOf } from '../sessionStore';

const RUN = {
  id: 'run',
  startTime: '2025-06-12T22:30:00Z',
  endTime: '2025-06-12T23:00:00Z',
  sessionSubtype: 'Running',
  localTimeOffset: 2,
  dataSource: { type: 'Rivuze', identifier: '' },
};

const create = (changes?: object) =>
  askAs(
    'maya',
    `mutation ($input: ManualCreateActivitySessionInput!) {
      manualCreateActivitySession(input: $input) { version sessionSubtype dayString }
    }`,
    { input: { ...RUN, ...changes } },
  );

it('answers a known id with the stored session, on its own day', async () => {
  await create();
  expect(await create({ sessionSubtype: 'Yoga' })).toEqual({
    data: {
      manualCreateActivitySession: {
        version: '1',
        sessionSubtype: 'Running',
        dayString: '2025-06-13',
      },
    },
  });
});

it.each([{ endTime: '2025-06-12T22:00:00Z' }, { workoutsAIMovementsV2: { status: 'Available' } }])(
  'stores no session with %j',
  async (changes) => {
    expect(await create(changes)).toHaveProperty('errors');
    expect(sessionsOf('person-maya')).toEqual([]);
  },
);

it("keeps a person's sessions from others", async () => {
  await create();
  const answer = await askAs(
    'jonas',
    'mutation { manualDeleteActivitySession(input: { id: "run", version: "1" }) { id } }',
  );
  expect(answer).toHaveProperty('errors');
  expect(sessionsOf('person-maya')).toHaveLength(1);
});

it.each([
  ['ALL_DATA', 0],
  ['VBC_SCANS', 1],
])('after deleting %s has %i sessions', async (scope, count) => {
  await create();
  await askAs(
    'maya',
    `mutation { startDataDeletionExecution(input: {
      deletionScope: ${scope}, dataSource: "Rivuze", initiationTime: "2025-06-13T13:00:00Z"
    }) { status } }`,
  );
  expect(sessionsOf('person-maya')).toHaveLength(count);
});
