/*
 * Offers actions that inspect or change locally held data: caches, feature gates and the first
 * sync time. Each one returns what the alert of DebugButtons should show, while long contents go
 * to the log and only their count is returned.
 */
import { DateTime } from 'luxon';

import { refreshFeatureTreatments } from '#platform/configuration';
import { createLogger, RivuzePersistentStorage } from '#platform/utilities';
import { getLabDomain } from '#programs/base';
import { toggleSkipPrefetch, updateAfterSync } from '#programs/data';

import { getFirstSyncTimeMillis, setFirstSyncTimeMillis } from '../firstSyncTime';
import type { DebugButton } from '../parts/DebugButtons';

const log = createLogger('LabLog-Debug');

/** Logs entries, as they are too long for an alert. */
function dump(what: string, entries: Readonly<Record<string, unknown>>): string {
  for (const [name, value] of Object.entries(entries)) {
    log.info(`${what} ${name}: ${JSON.stringify(value)}`);
  }
  return `${Object.keys(entries).length} entries are in the log`;
}

async function dumpCache(): Promise<string> {
  const keys = await RivuzePersistentStorage.getAllKeys();
  // Takes "lab" as a whole word followed by a dot or hyphen: "lab-first-synced-time" matches, but
  // "collab-x" and "labs-x" don't.
  const own = keys.filter((key) => /\blab[.-]/.test(key));
  return dump('Cache', await RivuzePersistentStorage.multiGet(own));
}

/** Fetches the gates for which the catalog has made its pages. */
async function refreshFeatureGates(): Promise<string> {
  const { programsBrowsePageConfigs, workoutsBrowsePageConfigs } = getLabDomain();
  const pages = [...programsBrowsePageConfigs.values(), ...workoutsBrowsePageConfigs.values()];
  // Pages without a config or without gates add nothing, and the set drops gates that several
  // pages share.
  const gates = new Set(pages.flatMap(({ config }) => Object.keys(config?.featureGates ?? {})));
  // Awaited so that the alert appears after the refresh, and a failure is shown instead.
  await refreshFeatureTreatments([...gates]);
  return `Refreshed: ${[...gates].join(', ') || 'none, as no page was loaded'}`;
}

export const dataManagementButtons: readonly DebugButton[] = [
  {
    testID: 'toggleSkipPrefetch',
    title: 'Toggle skipPrefetch',
    // Wrapped in an object so that the alert names the value.
    act: () => ({ skipPrefetch: toggleSkipPrefetch() }),
  },
  {
    testID: 'invokeFGSRefresh',
    title: 'Invoke FGS Refresh',
    act: refreshFeatureGates,
  },
  { testID: 'uiSyncEvent', title: 'UI Sync Event', act: updateAfterSync },
  { testID: 'dumpAsyncCache', title: 'Dump the key-value store cache', act: dumpCache },
  {
    testID: 'dumpStatum',
    title: 'Dump Statum cache',
    act: () => dump('Slice', getLabDomain().toJS()),
  },
  {
    testID: 'getFirstSyncTime',
    title: 'Get first sync',
    // Reading has a side effect: if no time is stored, the current one is stored and shown. The
    // alert has it as ISO text, since that is how a Luxon DateTime serializes to JSON.
    act: async () => DateTime.fromMillis(await getFirstSyncTimeMillis()),
  },
  {
    testID: 'setFirstSyncTimeToNow',
    title: 'Set first sync now',
    act: () => setFirstSyncTimeMillis(Date.now()),
  },
  {
    testID: 'setFirstSyncTimeToOneYearAgo',
    title: 'Set first sync one year ago',
    // Goes back by a calendar year, so a leap year needs no care.
    act: () => setFirstSyncTimeMillis(DateTime.now().minus({ years: 1 }).toMillis()),
  },
];
