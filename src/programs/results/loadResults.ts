/*
 * Gets a finished program ready for its results page: the promise gives the program's description,
 * while its results go into the slice. loadResults first makes sure that the slice holds the
 * program, refreshing from the cloud if it must, and then hands over to loadDetails. That fetches
 * the description and has loadInstance update the slice before it returns. The steps share no
 * object but look the program up by its instance id, so the refresh has to come before the
 * details.
 */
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

/** Finds the program with its present answers. */
export const findCompletedExperiment = (
  { completedUserExperimentWrappers }: LabDomainState,
  instanceId: string,
): UserExperimentWrapper | undefined =>
  completedUserExperimentWrappers?.find(
    ({ userExperimentInstance }) => userExperimentInstance.experimentInstanceId === instanceId,
  );

/**
 * Loads a program with its results. Answers that the person has given meanwhile stay, with their
 * effects.
 */
async function loadInstance(instanceId: string): Promise<void> {
  // Kept from before the request, so that the same lookup afterwards tells by object identity
  // whether the slice changed during the wait.
  const whenAsked = findCompletedExperiment(getLabDomain(), instanceId);
  const loaded = await getUserExperiment(CALLER_ID, instanceId);
  const present = findCompletedExperiment(getLabDomain(), instanceId);
  if (present) {
    // An unchanged wrapper is replaced by the loaded one as a whole. A changed one stays and takes
    // the loaded results only if its own are undefined. If the program has left the slice
    // meanwhile, nothing is dispatched.
    const { results = loaded.results } = present;
    const wrapper = present === whenAsked ? loaded : { ...present, results };
    dispatch(getActionCreators().updateCompletedUserExperimentWrapper(wrapper));
  }
  if (!loaded.results) {
    Log.warn(CLOUD_LAB_TAG, `No results found on experiment instance id: ${instanceId}`);
  }
}

/** Describes a program that the catalog no longer has. A new phone knows nothing of it. */
function describeWithdrawn({ userExperimentInstance, adherence }: UserExperimentWrapper) {
  const { experimentId: contentId, experimentVersion: revisionId } = userExperimentInstance;
  // Components already in the state win. Otherwise the duration is the number of adherence days,
  // or 0 without adherence, and the empty metric lists keep MetricsCarousel from drawing metric
  // cards or a notice.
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
    // Only a withdrawn program gets a substitute. Other errors reach the caller, and no results
    // are requested then.
    if (isWithdrawn(toError(error))) return describeWithdrawn(wrapper);
    throw error;
  });
  // Not awaited, so the page doesn't wait for the picture.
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
    // Thrown again so that loadResults stops here and doesn't go on to look for the program.
    throw error;
  }
});

const loadWarm = ResultsPageMetrics.timedFunctionAsync('warmStart', false)(loadDetails);

/**
 * Loads everything for the results page of a program. The results themselves are then in the slice.
 */
export async function loadResults(instanceId: string): Promise<ProgramComponents> {
  const isWarm = completedExperimentsDao.getStatumCacheState() === 'WARM';
  // A hit needs both a warm cache and this program in the slice. The counter then gets 1,
  // otherwise 0.
  const isHeld = isWarm && findCompletedExperiment(getLabDomain(), instanceId) !== undefined;
  ResultsPageMetrics.recordCounter('cache', 'HitRate', Number(isHeld));
  if (isHeld) return loadWarm(instanceId);

  // A program that has just ended may be missing in data that still counts as fresh.
  if (isWarm) completedExperimentsDao.clearStatumCache();
  await loadCompletedExperiments();
  return loadDetails(instanceId);
}
