import { DateTime } from 'luxon';

import { simulatedState } from '#simulator/state';

import { newId } from '../../serving/newId';
import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';
import { findProgram, type Program } from '../programCatalog/content/programs';

/** One time that somebody follows a program. Its end isn't stored: that comes by itself. */
export interface Enrolment {
  id: string;
  personId: string;
  contentId: string;
  /** The midnight before the program was started, in its time zone. */
  startTime: number;
  createdTime: number;
  userTimeZone: string;
  cancelledAt?: number;
  /** The person's answers by the number of the day. They count more than measurements. */
  answers: Readonly<Partial<Record<number, boolean>>>;
  /** Whether to ignore all measurements from before the program. */
  lacksBaseline?: boolean;
}

const enrolments = simulatedState<readonly Enrolment[]>('cloud.programs', () => []);

whenDeleted('ALL_DATA', (personId, before) =>
  enrolments.update((all) =>
    all.filter((one) => one.personId !== personId || one.createdTime > before),
  ),
);

/** The person's programs. The latest start comes first. */
export function enrolmentsOf(personId: string): Enrolment[] {
  carryOutDeletions();
  return enrolments
    .get()
    .filter((one) => one.personId === personId)
    .toSorted((a, b) => b.createdTime - a.createdTime);
}

export function putEnrolment(enrolment: Enrolment): Enrolment {
  enrolments.update((all) => [...all.filter(({ id }) => id !== enrolment.id), enrolment]);
  return enrolment;
}

export function createEnrolment(
  fields: Pick<Enrolment, 'personId' | 'contentId' | 'userTimeZone'> & Partial<Enrolment>,
): Enrolment {
  return putEnrolment({
    id: `experiment-${newId()}`,
    startTime: DateTime.now().setZone(fields.userTimeZone).startOf('day').toMillis(),
    createdTime: Date.now(),
    answers: {},
    ...fields,
  });
}

export function programOf({ contentId }: Enrolment): Program {
  const program = findProgram(contentId);
  if (!program) throw new Error(`The catalog has no program "${contentId}".`);
  return program;
}

/** The first moments of all the program's days, and of the day after. */
export function daysOf(enrolment: Enrolment): DateTime<true>[] {
  const first = DateTime.fromMillis(enrolment.startTime, { zone: enrolment.userTimeZone });
  if (!first.isValid) throw new Error(`"${enrolment.userTimeZone}" is no time zone.`);
  return Array.from({ length: programOf(enrolment).days + 1 }, (_, days) => first.plus({ days }));
}

const endOf = (enrolment: Enrolment) => daysOf(enrolment).at(-1)?.toMillis() ?? 0;

export function describeInstance(enrolment: Enrolment) {
  const { cancelledAt, startTime, createdTime, userTimeZone } = enrolment;
  const expectedEndTime = endOf(enrolment);
  const isOver = expectedEndTime <= Date.now();
  const status = isOver ? 'COMPLETED' : 'ACTIVE';
  return {
    experimentInstanceId: enrolment.id,
    experimentInstanceVersion: isOver || cancelledAt ? 2 : 1,
    experimentId: enrolment.contentId,
    experimentVersion: programOf(enrolment).revisionId,
    status: cancelledAt ? 'CANCELLED' : status,
    startTime,
    expectedEndTime,
    createdTime,
    ...(isOver && !cancelledAt && { completedAt: expectedEndTime }),
    userTimeZone,
  };
}

export const isActive = (enrolment: Enrolment) => describeInstance(enrolment).status === 'ACTIVE';

/** Moves a program back, as if it had begun that many days earlier. */
export function moveBack(enrolment: Enrolment, days: number): void {
  const start = DateTime.fromMillis(enrolment.startTime, { zone: enrolment.userTimeZone });
  putEnrolment({ ...enrolment, startTime: start.minus({ days }).toMillis() });
}
