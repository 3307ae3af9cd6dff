import { subscribe } from '#core/store';
import { debounceWrapper, ONE_SECOND_MS } from '#platform/utilities';
import { getLabDomain, type LabDomainState, type UserExperimentWrapper } from '#programs/base';

import { DataManagementMetrics } from '../metrics';
import { cacheLabState, completedExperimentsDao, loadDao, withoutWaiting } from '../objects';
import { planExperimentReminders } from '../reminders';

type Wrappers = readonly UserExperimentWrapper[];

/** Whether a program of the first list is missing in the second. */
function hasOthers(wrappers: Wrappers, known: Wrappers): boolean {
  const ids = new Set(known.map((one) => one.userExperimentInstance.experimentInstanceId));
  return wrappers.some((one) => !ids.has(one.userExperimentInstance.experimentInstanceId));
}

const load = DataManagementMetrics.timedFunctionAsync(
  'LabCatalogSync.UserExperiments',
  false,
)((name: 'activeProgramComponentsDao' | 'completedProgramComponentsDao') =>
  loadDao('onStatumUpdate', name),
);

/** Loads components for new programs, and the completed programs if one has ended. */
function followPrograms(before: LabDomainState, now: LabDomainState) {
  const active = now.activeUserExperimentWrappers;
  const activeBefore = before.activeUserExperimentWrappers ?? [];
  if (!active || active === activeBefore) return;

  if (hasOthers(active, activeBefore)) {
    withoutWaiting('A program that began has no components', load('activeProgramComponentsDao'));
  }
  if (hasOthers(activeBefore, active)) {
    completedExperimentsDao.clearStatumCache();
    withoutWaiting(
      'The completed programs are not up to date',
      load('completedProgramComponentsDao'),
    );
  }
}

/** The values from which the reminders are planned. */
const sourcesOf = (labDomain: LabDomainState): readonly unknown[] => [
  labDomain.activeUserExperimentWrappers,
  labDomain.activeProgramContentIdsToProgramComponents,
  labDomain.adherenceReminderSettings,
];

function followReminders(before: LabDomainState, now: LabDomainState) {
  const sources = sourcesOf(now);
  // Until all values are known, the earlier run's notices stay.
  if (sources.includes(undefined)) return;
  const sourcesBefore = sourcesOf(before);
  if (sources.every((source, index) => source === sourcesBefore[index])) return;
  withoutWaiting('The reminders are not planned', planExperimentReminders());
}

/**
 * Stores the slice soon after a change, as a run may end without warning. After several changes,
 * the last state counts.
 */
const cacheSoon = debounceWrapper({
  function: () => withoutWaiting("The programs' state is not cached", cacheLabState()),
  durationMs: ONE_SECOND_MS,
  type: 'trailing',
});

/** Does what has to follow a change of the slice, so that those who change it don't need to. */
export function followSlice(): () => void {
  let before = getLabDomain();
  return subscribe(() => {
    const now = getLabDomain();
    if (now === before) return;
    const last = before;
    before = now;
    cacheSoon();
    if (now.lifetime !== last.lifetime) return;
    followPrograms(last, now);
    followReminders(last, now);
  });
}
