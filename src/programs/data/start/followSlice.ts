import { subscribe } from '#core/store';
import { debounceWrapper, ONE_SECOND_MS } from '#platform/utilities';
import { getLabDomain, type LabDomainState, type UserExperimentWrapper } from '#programs/base';

import { DataManagementMetrics } from '../metrics';
import { cacheLabState, completedExperimentsDao, loadDao, withoutWaiting } from '../objects';
import { planExperimentReminders } from '../reminders';

type Wrappers = readonly UserExperimentWrapper[];

/** Whether a program of the one list is missing in the other. */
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

/** Programs that began need their components, and one that has ended is among the completed ones. */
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

/** What the reminders are planned from. */
const sourcesOf = (labDomain: LabDomainState): readonly unknown[] => [
  labDomain.activeUserExperimentWrappers,
  labDomain.activeProgramContentIdsToProgramComponents,
  labDomain.adherenceReminderSettings,
];

function followReminders(before: LabDomainState, now: LabDomainState) {
  const sources = sourcesOf(now);
  // Before all are known, nothing can be said of what was planned by an earlier run.
  if (sources.includes(undefined)) return;
  const sourcesBefore = sourcesOf(before);
  if (sources.every((source, index) => source === sourcesBefore[index])) return;
  withoutWaiting('The reminders are not planned', planExperimentReminders());
}

/** A run may end without a word. Of a burst of changes, the last state counts. */
const cacheSoon = debounceWrapper({
  function: () => withoutWaiting("The programs' state is not cached", cacheLabState()),
  durationMs: ONE_SECOND_MS,
  type: 'trailing',
});

/** Whoever changes the slice needn't think of what follows from it. */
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
