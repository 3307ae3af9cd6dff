import { DateTime } from 'luxon';

import { dispatch, getActionCreators } from '#core/store';
import type { Domain } from '#platform/catalog';
import { describeError, ONE_DAY_MS } from '#platform/utilities';
import {
  getLabDomain,
  type ProgramComponentsById,
  type UserExperimentWrapper,
} from '#programs/base';

import { measureData } from '../metrics';
import { activeExperimentsDao, log } from '../objects';
import { getUserExperimentsWithResults } from '../services';
import { VIEW_REPORT_LIMIT_DAYS } from './resultSheets';

// The days of some programs follow from what was measured, which may come or change later.

/** A program may last four weeks. The session may have been on the day before it was entered. */
const MANUAL_SESSION_DAYS = 28 + 1;

/** Whether the program's days are measured, and it belongs to the domain. */
const isMeasured = (
  { userExperimentInstance }: UserExperimentWrapper,
  components: ProgramComponentsById,
  domain?: Domain,
) => {
  const program = components[userExperimentInstance.experimentId];
  return program?.collectionType === 'AUTO' && program.domain === (domain ?? program.domain);
};

const refreshForManualSession = measureData('ActiveLabsManualSessionUpdate')(
  activeExperimentsDao.refreshDataFromCloud,
);

/** A session was added, changed or deleted by hand: a program that counts it loads again. */
export async function refreshActiveLabsForManualSession(
  domain: Domain,
  sessionStart: DateTime,
): Promise<void> {
  const say = (what: string) =>
    log.info(`Activity session manually modified. Session date: ${sessionStart.toISO()}. ${what}`);
  const now = DateTime.now();
  if (sessionStart >= now || sessionStart < now.minus({ days: MANUAL_SESSION_DAYS })) {
    say(
      `Session date greater than ${MANUAL_SESSION_DAYS} days old. Active labs state not updated.`,
    );
    return;
  }

  const labDomain = getLabDomain();
  const { activeProgramContentIdsToProgramComponents: components } = labDomain;
  const isCounted = labDomain.activeUserExperimentWrappers?.some(
    (wrapper) =>
      isMeasured(wrapper, components, domain) &&
      wrapper.userExperimentInstance.startTime <= sessionStart.toMillis(),
  );
  if (isCounted === undefined) return;
  if (!isCounted) {
    say(
      'No currently active lab was in-progress when this session began. Active labs state not updated.',
    );
    return;
  }

  try {
    // However fresh, it lacks the session.
    activeExperimentsDao.clearStatumCache();
    await refreshForManualSession('activitySessionUpdate');
    say('Active labs state updated.');
  } catch {
    // What was known stays, and the next refresh brings the session.
  }
}

/** Those that ended lately may count more by now. */
async function updateRecentCompleted(callerId: string, domain?: Domain): Promise<void> {
  const {
    completedUserExperimentWrappers: whenAsked = [],
    completedProgramContentIdsToProgramComponents: components,
  } = getLabDomain();
  const experimentInstanceIds = whenAsked
    .filter((wrapper) => isMeasured(wrapper, components, domain))
    .map(({ userExperimentInstance }) => userExperimentInstance)
    .filter(
      ({ expectedEndTime }) => Date.now() - expectedEndTime < VIEW_REPORT_LIMIT_DAYS * ONE_DAY_MS,
    )
    .map(({ experimentInstanceId }) => experimentInstanceId);
  if (experimentInstanceIds.length === 0) return;

  try {
    const loaded = await getUserExperimentsWithResults(callerId, { experimentInstanceIds });
    const byId = new Map(
      loaded.map((one) => [one.userExperimentInstance.experimentInstanceId, one]),
    );
    // What has changed since the question knows more: an answer, or another load.
    const merged = getLabDomain().completedUserExperimentWrappers?.map((one) =>
      whenAsked.includes(one)
        ? (byId.get(one.userExperimentInstance.experimentInstanceId) ?? one)
        : one,
    );
    if (merged) dispatch(getActionCreators().updateCompletedUserExperimentWrappers(merged));
  } catch (error) {
    log.error(
      `[LabRecentCompletedUpdate]Failed to update recently completed experiments. Full error ${describeError(error)}`,
    );
  }
}

/** After a sync. The programs of all domains, unless one is given. */
export const updateRecentCompletedLabs =
  measureData('RecentCompletedUpdate')(updateRecentCompleted);

/** Last night was worked out after its sync, or the person has corrected it. */
export async function refreshLabsForLastNight(callerId: string): Promise<void> {
  const {
    activeUserExperimentWrappers: active = [],
    activeProgramContentIdsToProgramComponents: components,
  } = getLabDomain();

  async function refreshActive() {
    if (!active.some((wrapper) => isMeasured(wrapper, components, 'SLEEP'))) return;
    // However fresh, it lacks the night.
    activeExperimentsDao.clearStatumCache();
    await activeExperimentsDao.refreshDataFromCloud(callerId);
  }
  await Promise.all([refreshActive(), updateRecentCompletedLabs(callerId, 'SLEEP')]);
}
