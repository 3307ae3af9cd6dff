/*
 * Lists buttons that ask the programs' data functions for experiments and results and show the
 * answers in alerts.
 */
import { getLabDomain } from '#programs/base';
import {
  getUserExperiments,
  getUserExperimentsWithResults,
  getViewedResults,
} from '#programs/data';

import type { DebugButton } from '../parts/DebugButtons';
import { SAMPLE_IDS } from '../samples/ids';

const CALLER_ID = 'unknown';

/**
 * Two entries share a test ID, so only their titles distinguish them.
 */
export const networkCallButtons: readonly DebugButton[] = [
  {
    testID: 'userExperiment',
    title: 'get all user experiments',
    act: () => getUserExperiments(CALLER_ID, ['ACTIVE', 'COMPLETED', 'CANCELLED', 'DELETED']),
  },
  {
    testID: 'userExperiment',
    title: 'get ACTIVE user experiments',
    act: () => getUserExperiments(CALLER_ID, ['ACTIVE']),
  },
  {
    testID: 'experimentResults',
    title: 'get experiment results',
    act: () => getUserExperimentsWithResults(CALLER_ID, { experimentId: SAMPLE_IDS.program }),
  },
  {
    testID: 'resultsPageState',
    title: 'get persisted viewed results page',
    act: getViewedResults,
  },
  {
    testID: 'experimentReminders',
    title: 'get persisted experiment reminders',
    // Reads what the domain already holds and fetches nothing. Without the fallback text, an
    // undefined value would bring no alert.
    act: () => getLabDomain().adherenceReminderSettings ?? 'They were not read yet',
  },
];
