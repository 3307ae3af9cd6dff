import { DateTime } from 'luxon';
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requirePerson } from '../../serving/credentials';
import { newId } from '../../serving/newId';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { sessionsOf as activitySessionsOf } from '../healthData/sessionStore';
import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';

const HOST = 'health-sessions.simulated.test';

const NewSession = v.object({
  contentId: v.string(),
  contentVersion: v.string(),
  contentType: v.picklist([
    'WORKOUT',
    'RECIPE',
    'AI_WORKOUT',
    'SLEEP_SINGLE',
    'MINDFULNESS_SINGLE',
    'CHECK_IN_WORKOUT',
  ]),
  userTimeZone: v.string(),
  startDateTime: v.pipe(v.string(), v.isoTimestamp()),
});

interface Stored extends v.InferOutput<typeof NewSession> {
  id: string;
  personId: string;
  createdAt: number;
}

const stored = simulatedState<readonly Stored[]>('cloud.healthSessions', () => []);

whenDeleted('ALL_DATA', (personId, before) =>
  stored.update((all) => all.filter((one) => one.personId !== personId || one.createdAt > before)),
);

/**
 * The activity session with the same content that began nearest to the health session. Undefined
 * until it arrives.
 */
function findActivitySession({ personId, contentId, startDateTime }: Stored) {
  const distanceTo = ({ startTime }: { startTime: string }) =>
    Math.abs(Date.parse(startTime) - Date.parse(startDateTime));
  return activitySessionsOf(personId)
    .filter(({ labsHealthContentId }) => labsHealthContentId === contentId)
    .toSorted((a, b) => distanceTo(a) - distanceTo(b))[0];
}

function describe(session: Stored) {
  const { id, contentId, contentVersion, contentType, createdAt, userTimeZone } = session;
  const zoned = (time: DateTime) =>
    time.setZone(userTimeZone).toISO({ extendedZone: true }) ?? session.startDateTime;
  const activitySession = findActivitySession(session);
  return {
    sessionInstanceId: id,
    sessionInstanceVersion: 1,
    contentId,
    contentVersion,
    contentType,
    createdTime: new Date(createdAt).toISOString(),
    startTime: zoned(DateTime.fromISO(session.startDateTime)),
    completedAt: zoned(DateTime.fromMillis(createdAt)),
    userTimeZone,
    status: 'COMPLETED',
    ...(activitySession && { instanceMetadata: { ACTIVITY_SESSION_ID: activitySession.id } }),
  };
}

/** The person's health sessions, the latest first. */
function healthSessionsOf(personId: string) {
  carryOutDeletions();
  return stored
    .get()
    .filter((one) => one.personId === personId)
    .toSorted((a, b) => Date.parse(b.startDateTime) - Date.parse(a.startDateTime))
    .map(describe);
}

export const simulatedHealthSessions = { healthSessionsOf };

const promised = { contentId: true, contentType: true, status: true } as const;

/** Records when somebody has done a workout, a recipe or a short session. */
export const healthSessions = {
  host: HOST,
  settings: { healthSessionsHost: HOST },
  promises: {
    'GET /v1/health-sessions': { healthSessions: [promised] },
    'POST /v1/health-sessions': promised,
  },
  routes: {
    /** @invented */ 'GET /v1/health-sessions': (request) => {
      const { id } = requirePerson(request.headers.get('map'));
      const { searchParams } = new URL(request.url);
      const status = searchParams.get('status')?.split(',');
      const contentIds = searchParams.get('contentIds')?.split(',');
      const found = healthSessionsOf(id).filter(
        (one) =>
          (status?.includes(one.status) ?? true) && (contentIds?.includes(one.contentId) ?? true),
      );
      return json({ healthSessions: found });
    },

    // A session that is sent again after a lost answer is stored once.
    /** @invented */ 'POST /v1/health-sessions': async (request) => {
      const { id: personId } = requirePerson(request.headers.get('map'));
      const session = await readBody(request, NewSession);
      const known = stored
        .get()
        .find(
          (one) =>
            one.personId === personId &&
            one.contentId === session.contentId &&
            Date.parse(one.startDateTime) === Date.parse(session.startDateTime),
        );
      if (known) {
        changesNothing(request);
        return json(describe(known));
      }

      const id = `health-session-${newId()}`;
      const created = { ...session, id, personId, createdAt: Date.now() };
      stored.update((all) => [...all, created]);
      return json(describe(created));
    },
  },
} satisfies Service;
