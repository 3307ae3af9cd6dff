/*
 * Provides the silo that the tests control by hand, and two requests with different keys. Its
 * source never answers by itself: each load leaves its `resolve` function in a list, and `answer`
 * or `fail` calls the one at the given index.
 */
import type { DateTime } from 'luxon';

import { Authentication } from '#platform/authentication';
import { sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { createDataSilo } from './createDataSilo';
import type { InvalidationMetrics } from './createLedger';
import type { DataSiloState, LoadResult } from './DataSilo';
import { createRivuzeDataSourceError } from './sources';

export const MONDAY = { day: 'Monday' };
export const TUESDAY = { day: 'Tuesday' };

/** Summarizes a state: its data, or else its type. */
export const summarize = (state: DataSiloState<number>) => state.data ?? state.type;

/** Creates a silo whose loads end when the test says so. They are counted from 0. */
export function createStepsSilo(metrics?: InvalidationMetrics) {
  // An entry stays after its load has ended, so the indexes remain stable and the length is the
  // number of loads begun.
  const loads: ((result: LoadResult<number>) => void)[] = [];
  const silo = createDataSilo<{ day: string }, number>(
    {
      buildKey: ({ day }) => `Steps-${day}`,
      loadData: () => new Promise((resolve) => loads.push(resolve)),
    },
    'Steps',
    metrics,
  );

  function end(load: number, result: LoadResult<number>) {
    const resolve = loads[load];
    // Fails loudly if the silo hasn't begun the load that a test expects.
    if (!resolve) throw new Error(`Load ${load} has not begun.`);
    resolve(result);
    // Gives the silo's promise callbacks time to run, so that listeners have heard the result once
    // the test has awaited this.
    return sleep(0);
  }

  return {
    silo,
    countLoads: () => loads.length,
    answer: (load: number, data: number, expirationDate: DateTime | null = null) =>
      end(load, { type: 'Success', data, expirationDate }),
    fail: (load: number) => end(load, createRivuzeDataSourceError(new Error('No'))),

    /** Adds a listener, and answers the list of its calls, which grows. */
    listen(request: { day: string }, shouldLoad?: boolean) {
      const heard: (number | string)[] = [];
      silo.addDataListener(request, (_, state) => heard.push(summarize(state)), shouldLoad);
      return heard;
    },
  };
}

export function changePerson(): Promise<void> {
  simulatedPhone.authentication.signIn();
  return Authentication.clearCurrentPersonId();
}
