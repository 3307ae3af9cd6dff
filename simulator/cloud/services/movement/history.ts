import { DateTime } from 'luxon';

import { createAssessment, createResult, putResult, storedResults } from './results';

const YEARS = 5;
const ASSESSMENT = { minutes: 4 };
const CORRECTIVE = { minutes: 10 };

const isKnown = (personId: string, id: string) =>
  storedResults(personId).some((one) => one.id === id);

/**
 * Adds assessments, as if the person had been assessed for five years, the last time a month ago.
 * The year before last has none.
 */
export function addAssessments(personId: string, count = 30): void {
  const now = DateTime.now();
  const emptyYear = now.year - 2;
  const latest = now.minus({ days: 30 }).set({ hour: 8, minute: 0, second: 0, millisecond: 0 });
  const first = DateTime.local(now.year - YEARS + 1);
  const days = latest.diff(first, 'days').days - 365;

  for (let place = 0; place < count; place += 1) {
    const time = latest.minus({ days: Math.floor((place * days) / count), minutes: place });
    const start = time.year > emptyYear ? time : time.minus({ years: 1 });
    const id = `assessment-${start.toFormat('yyyy-MM-dd')}-${place}`;
    const end = start.plus(ASSESSMENT);
    if (!isKnown(personId, id)) putResult(personId, createAssessment(personId, { id, start, end }));
  }
}

/**
 * Adds a corrective session every other day, up to yesterday. Every third one is a day that was
 * marked by hand.
 */
export function addCorrectives(personId: string, count = 6): void {
  const yesterday = DateTime.now()
    .minus({ days: 1 })
    .set({ hour: 12, minute: 0, second: 0, millisecond: 0 });

  for (let place = 0; place < count; place += 1) {
    const start = yesterday.minus({ days: 2 * place });
    const id = `corrective-${start.toFormat('yyyy-MM-dd')}`;
    if (isKnown(personId, id)) continue;

    const creationType = place % 3 === 2 ? 'Manual' : 'Automatic';
    const end = start.plus(creationType === 'Manual' ? { seconds: 1 } : CORRECTIVE);
    const sessionSummary = { exercises: [] };
    putResult(
      personId,
      createResult({ id, type: 'CORRECTIVE', creationType, start, end, sessionSummary }),
    );
  }
}
