import { apisContext, type ScreenApis } from '#camera-workouts/base';

/** Prepares a workout for its views, and notes the names of the functions that they call. */
export function noteReports(): string[] {
  const notes: string[] = [];
  const reporter = new Proxy(
    {},
    {
      get:
        (_target, operation) =>
        (...details: unknown[]) =>
          void notes.push([operation, ...details].join(' ')),
    },
  );
  const apis: object = { analytics: reporter, metrics: { assets: reporter } };
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- The views use nothing else.
  apisContext.fill(apis as ScreenApis);
  return notes;
}
