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

// Loads programs again whose days depend on measurements, as these may come or change later.

/** The longest program is four weeks, and the session may be from the day before it was entered. */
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

/**
 * Loads the programs again after a session was added, changed or deleted by hand, if one of them
 * counts it.
 */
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
    // Even fresh data lacks the session.
    activeExperimentsDao.clearStatumCache();
    await refreshForManualSession('activitySessionUpdate');
    say('Active labs state updated.');
  } catch {
    // The old data stays, and the next refresh brings the session.
  }
}

/** Updates programs that have ended lately, as they may have more done days by now. */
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
    // Changes since the request are newer than its answer, and stay.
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

/** Updates programs after a sync: those of all domains, or of the given one. */
export const updateRecentCompletedLabs =
  measureData('RecentCompletedUpdate')(updateRecentCompleted);

/**
 * Updates programs when last night was worked out after its sync, or the person has corrected it.
 */
export async function refreshLabsForLastNight(callerId: string): Promise<void> {
  const {
    activeUserExperimentWrappers: active = [],
    activeProgramContentIdsToProgramComponents: components,
  } = getLabDomain();

  async function refreshActive() {
    if (!active.some((wrapper) => isMeasured(wrapper, components, 'SLEEP'))) return;
    // Even fresh data lacks the night.
    activeExperimentsDao.clearStatumCache();
    await activeExperimentsDao.refreshDataFromCloud(callerId);
  }
  await Promise.all([refreshActive(), updateRecentCompletedLabs(callerId, 'SLEEP')]);
}
