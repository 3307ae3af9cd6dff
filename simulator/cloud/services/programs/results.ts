/*
 * Collects the measured values of a program's days and of the days before it, metric by metric.
 */
import type { DateTime } from 'luxon';

import { MEASURES } from './measure';
import { daysOf, programOf, type Enrolment } from './store';

/** The program's results. Its baseline has as many days before the start as the program itself. */
export function describeResults(enrolment: Enrolment) {
  const trial = daysOf(enrolment).slice(0, -1);
  // A program of seven days that starts on 13 June is compared with 6 to 12 June.
  const before = enrolment.lacksBaseline
    ? []
    : trial.map((day) => day.minus({ days: trial.length }));

  return {
    metrics: programOf(enrolment).metrics.flatMap((metric) => {
      const [unit, measure] = MEASURES[metric] ?? [];
      if (!unit || !measure) return [];

      const valuesOf = (days: DateTime<true>[]) =>
        days.flatMap((day) => {
          // Days without data are left out, so either list can be shorter than the program.
          const value = measure(enrolment.personId, day);
          return value === undefined ? [] : { startTime: day.toUTC().toISO(), value };
        });
      return { metric, unit, baselineValues: valuesOf(before), trialValues: valuesOf(trial) };
    }),
  };
}
