import { DateTime } from 'luxon';

import { simulatedState } from '#simulator/state';

import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';
import { scoreMovement } from './scores';

export type SessionType = 'EVALUATION' | 'CORRECTIVE';

/** The stored result of a session that has ended, in the form of an answer. */
interface Result {
  id: string;
  /**
   * The result's version, which changes with each edit. Only callers with the latest one may delete
   * it.
   */
  version: string;
  type: 'VfEvaluation' | 'VfCorrective';
  creationType: 'Automatic' | 'Manual';
  startTime: string;
  endTime: string;
  /** The local day of the session. */
  dayString: string;
  /** The offset in hours. */
  localTimeOffset: number;
  dataSource: { type: string; identifier: string };
  sessionSummary: Record<string, unknown>;
}

interface StoredResult {
  personId: string;
  /** When the result was stored: a deletion leaves newer ones. */
  since: number;
  result: Result;
}

const stored = simulatedState<readonly StoredResult[]>('cloud.movement.results', () => []);

whenDeleted('BRASK_SESSIONS', (personId, before) =>
  stored.update((all) => all.filter((one) => one.personId !== personId || one.since > before)),
);

export const typeOf = (session: SessionType) =>
  session === 'EVALUATION' ? 'VfEvaluation' : 'VfCorrective';

/** The person's results, the newest first. */
export function storedResults(personId: string): Result[] {
  carryOutDeletions();
  return stored
    .get()
    .filter((one) => one.personId === personId)
    .map(({ result }) => result)
    .toSorted((a, b) => (a.startTime < b.startTime ? 1 : -1));
}

/** Stores a result, in place of the one with the same id. */
export function putResult(personId: string, result: Result, since = Date.now()): Result {
  const others = stored
    .get()
    .filter((one) => one.personId !== personId || one.result.id !== result.id);
  stored.set([...others, { personId, since, result }]);
  return result;
}

export function removeResult(personId: string, id: string): void {
  stored.update((all) => all.filter((one) => one.personId !== personId || one.result.id !== id));
}

type NewResult = Pick<Result, 'id' | 'sessionSummary'> &
  Partial<Pick<Result, 'creationType' | 'dataSource'>> & {
    type: SessionType;
    start: DateTime;
    end: DateTime;
  };

export function createResult({ type, start, end, ...rest }: NewResult): Result {
  const timeOf = (time: DateTime) => time.toUTC().toISO() ?? '';
  return {
    version: 'v1',
    type: typeOf(type),
    creationType: 'Automatic',
    startTime: timeOf(start),
    endTime: timeOf(end),
    dayString: start.toFormat('yyyy-MM-dd'),
    localTimeOffset: start.offset / 60,
    dataSource: { type: 'Rivuze', identifier: 'Rivuze' },
    ...rest,
  };
}

/** Creates an assessment with its scores. */
export function createAssessment(
  personId: string,
  { hasMoved, ...session }: Pick<NewResult, 'id' | 'start' | 'end'> & { hasMoved?: boolean },
): Result {
  const sessionSummary = scoreMovement({ personId, ...session }, { hasMoved });
  return createResult({ ...session, type: 'EVALUATION', sessionSummary });
}
