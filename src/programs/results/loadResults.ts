import { dispatch, getActionCreators } from '#core/store';
import { CollectionType, Domain } from '#platform/catalog';
import { createMetrics } from '#platform/metrics';
import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { describeError, Log, toError } from '#platform/utilities';
import {
  getLabDomain,
  getString,
  type LabDomainState,
  type ProgramComponents,
  type UserExperimentWrapper,
} from '#programs/base';
import {
  completedExperimentsDao,
  getAllAdherenceDays,
  getProgramComponentsMap,
  getUserExperiment,
  isWithdrawn,
  updateMediaAssets,
} from '#programs/data';

const CALLER_ID = 'resultsPage';

const ResultsPageMetrics = createMetrics({
  serviceName: 'RiDezResultsPage',
  metrics: {
    coldStart: ['ExecutionTime', 'ExecutionTime.FailedExecution'],
    warmStart: ['ExecutionTime', 'ExecutionTime.FailedExecution'],
    cache: ['HitRate'],
  },
});

/** The program with its answers as they are by now. */
export const findCompletedExperiment = (
  { completedUserExperimentWrappers }: LabDomainState,
  instanceId: string,
): UserExperimentWrapper | undefined =>
  completedUserExperimentWrappers?.find(
    ({ userExperimentInstance }) => userExperimentInstance.experimentInstanceId === instanceId,
  );

/** With its results. An answer that the person has given meanwhile stays, and what it has brought. */
async function loadInstance(instanceId: string): Promise<void> {
  const whenAsked = findCompletedExperiment(getLabDomain(), instanceId);
  const loaded = await getUserExperiment(CALLER_ID, instanceId);
  const present = findCompletedExperiment(getLabDomain(), instanceId);
  if (present) {
    const { results = loaded.results } = present;
    const wrapper = present === whenAsked ? loaded : { ...present, results };
    dispatch(getActionCreators().updateCompletedUserExperimentWrapper(wrapper));
  }
  if (!loaded.results) {
    Log.warn(CLOUD_LAB_TAG, `No results found on experiment instance id: ${instanceId}`);
  }
}

/** A program that the catalog no longer has. A new phone has never heard of it. */
function describeWithdrawn({ userExperimentInstance, adherence }: UserExperimentWrapper) {
  const { experimentId: contentId, experimentVersion: revisionId } = userExperimentInstance;
  const known = getLabDomain().completedProgramContentIdsToProgramComponents[contentId];
  const days = adherence ? getAllAdherenceDays(adherence).length : 0;
  return (
    known ?? {
      contentId,
      revisionId,
      contentTitle: getString('ridez_program_without_title'),
      domain: Domain.FEATURED,
      duration: { value: days, unit: 'DAY', description: '' },
      collectionType: CollectionType.AUTO,
      adherencePrompt: '',
      provider: { name: '' },
      primaryMetrics: [],
      secondaryMetrics: [],
      isExperimentNew: false,
    }
  );
}

async function loadDetails(instanceId: string): Promise<ProgramComponents> {
  const wrapper = findCompletedExperiment(getLabDomain(), instanceId);
  if (!wrapper) throw new Error(`No completed program has the instance id ${instanceId}`);

  const { experimentId, experimentVersion } = wrapper.userExperimentInstance;
  const components = await getProgramComponentsMap(
    CALLER_ID,
    experimentId,
    experimentVersion,
  ).catch((error: unknown) => {
    if (isWithdrawn(toError(error))) return describeWithdrawn(wrapper);
    throw error;
  });
  if (components.imageFull) void updateMediaAssets([components.imageFull]);
  await loadInstance(instanceId);
  return components;
}

const loadCompletedExperiments = ResultsPageMetrics.timedFunctionAsync(
  'coldStart',
  false,
)(async () => {
  try {
    await completedExperimentsDao.refreshDataFromCloud(CALLER_ID);
  } catch (error) {
    Log.error(
      CLOUD_LAB_TAG,
      `Error loading results page data from cold start. Error: ${describeError(error)}`,
    );
    throw error;
  }
});

const loadWarm = ResultsPageMetrics.timedFunctionAsync('warmStart', false)(loadDetails);

/** All that the results page needs of a program that has ended. Its results are in the slice then. */
export async function loadResults(instanceId: string): Promise<ProgramComponents> {
  const isWarm = completedExperimentsDao.getStatumCacheState() === 'WARM';
  const isHeld = isWarm && findCompletedExperiment(getLabDomain(), instanceId) !== undefined;
  ResultsPageMetrics.recordCounter('cache', 'HitRate', Number(isHeld));
  if (isHeld) return loadWarm(instanceId);

  // One that has just ended is missing in what is fresh.
  if (isWarm) completedExperimentsDao.clearStatumCache();
  await loadCompletedExperiments();
  return loadDetails(instanceId);
}
