// The build and the account's programs decide which id of an experiment is asked, if any.

import { isForAlphaUsers, isForInternalBetaUsers } from '#platform/configuration';
import { isReleaseBuild, isStoreBuild } from '#platform/utilities';

import { RivuzeHomePageCohortixTreatments, type CohortixInfo } from './CohortixInfo';
import { CohortixTreatmentRetriever } from './CohortixTreatmentRetriever';

/** An empty id means that there is no experiment. */
export interface StandardExperiment {
  key: string;
  productionId: string;
  nonProductionId: string;
}

/** An empty id means that there is no experiment. */
export interface LaunchExperiment {
  key: string;
  nonProductionId: string;
  releaseId: string;
  storeId: string;
}

const { CONTROL } = RivuzeHomePageCohortixTreatments;

async function askForEverybody(id: string) {
  // An empty id gives control without a call, so neither a trigger nor a session event is
  // recorded.
  return id ? CohortixTreatmentRetriever.getTreatmentAndEmitCohortixSessionEvent(id) : CONTROL;
}

async function askForTesters(id: string) {
  // Checked before the programs, so that an experiment without an id doesn't ask for them.
  if (!id) return CONTROL;
  // One program is enough: [false, true] asks the service, [false, false] gives control. If either
  // check rejects, the retriever rejects too, and updateCohortixTreatments sets the default.
  const programmes = await Promise.all([isForInternalBetaUsers(), isForAlphaUsers()]);
  return programmes.includes(true) ? askForEverybody(id) : CONTROL;
}

export const StandardCohortixInfoFactory = {
  // The build is read at each call of the returned function, not when the info is built. Store and
  // release builds ask for everybody, other builds for testers only.
  buildTreatmentRetriever: (productionId: string, nonProductionId: string) => () =>
    isStoreBuild() || isReleaseBuild()
      ? askForEverybody(productionId)
      : askForTesters(nonProductionId),

  buildInfo: ({ key, productionId, nonProductionId }: StandardExperiment): CohortixInfo => ({
    key,
    defaultTreatment: CONTROL,
    treatmentRetriever: StandardCohortixInfoFactory.buildTreatmentRetriever(
      productionId,
      nonProductionId,
    ),
  }),
};

export const LaunchCohortixInfoFactory = {
  // Unlike a standard experiment, a release build asks for testers only here, with an id of its
  // own.
  buildTreatmentRetriever: (nonProductionId: string, releaseId: string, storeId: string) => () =>
    isStoreBuild()
      ? askForEverybody(storeId)
      : askForTesters(isReleaseBuild() ? releaseId : nonProductionId),

  buildInfo: ({ key, nonProductionId, releaseId, storeId }: LaunchExperiment): CohortixInfo => ({
    key,
    defaultTreatment: CONTROL,
    treatmentRetriever: LaunchCohortixInfoFactory.buildTreatmentRetriever(
      nonProductionId,
      releaseId,
      storeId,
    ),
  }),
};
