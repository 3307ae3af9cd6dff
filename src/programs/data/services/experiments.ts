import * as v from 'valibot';

import { apiToImplementation, CLOUD_LAB_TAG } from '#platform/signed-requests';
import { buildSettings, ifReadable } from '#platform/utilities';
import type { AdherenceRecord, ExperimentResults, UserExperimentInstance } from '#programs/base';
import {
  Adherence,
  Results,
  UserExperimentInstance as Instance,
  UserExperiments,
  UserExperimentWrapper,
} from '#programs/schemas';

// Requests to the programs service, which calls a followed program an experiment.

const PATH = '/v1/experiments';
const service = [() => buildSettings.get('programsHost'), CLOUD_LAB_TAG] as const;

/** Selects some of the person's programs. */
export interface UserExperimentsQuery {
  experimentInstanceIds?: readonly string[];
  /** The content id of one program, to get every time that it was followed. */
  experimentId?: string;
}

export interface StartUserExperimentRequest {
  /** The program's content id and revision in the catalog. */
  experimentId: string;
  experimentVersion: string;
  /** The name of the phone's time zone: the program's days begin at its midnight. */
  userTimeZone: string;
}

export interface UpdateAdherenceRequest {
  adherenceDayId: string;
  /** 1 means done, 0 not done. */
  adherenceValue: 0 | 1;
}

/** Changes to a program after an answer. */
export interface AdherenceUpdate {
  userExperimentInstance?: UserExperimentInstance;
  adherence?: AdherenceRecord;
  results?: ExperimentResults;
}

const Experiments = v.object({ userExperiments: UserExperiments });

/** Loads programs without their results. */
export const getUserExperiments = apiToImplementation(
  {
    method: 'GET',
    name: 'getUserExperiments',
    path: PATH,
    onArgs: (statuses: readonly UserExperimentInstance['status'][]) => ({
      path: `?status=${statuses.join(',')}`,
    }),
    answer: Experiments,
    onSuccess: ({ userExperiments }) => userExperiments,
  },
  ...service,
);

/** Loads a program with its results, once the service has them. */
export const getUserExperiment = apiToImplementation(
  {
    method: 'GET',
    name: 'getUserExperiment',
    path: `${PATH}/`,
    onArgs: (experimentInstanceId: string) => ({ path: encodeURIComponent(experimentInstanceId) }),
    answer: UserExperimentWrapper,
  },
  ...service,
);

export const getUserExperimentsWithResults = apiToImplementation(
  {
    method: 'POST',
    name: 'getUserExperimentsWithResults',
    path: `${PATH}/results`,
    onArgs: (query: UserExperimentsQuery) => ({ body: JSON.stringify(query) }),
    answer: Experiments,
    onSuccess: ({ userExperiments }) => userExperiments,
  },
  ...service,
);

/**
 * Starts a program. A sixth one is refused with 409, and an outdated revision with 412. There is
 * only one attempt: after a lost answer, check which programs run before sending it again.
 */
export const startUserExperiment = apiToImplementation(
  {
    method: 'POST',
    name: 'startUserExperiment',
    path: PATH,
    attempts: 1,
    onArgs: (request: StartUserExperimentRequest) => ({ body: JSON.stringify(request) }),
    answer: UserExperimentWrapper,
  },
  ...service,
);

/**
 * Cancels a program. If it's no longer active, or has another version by now, this is refused with
 * 409.
 */
export const sendCancellation = apiToImplementation(
  {
    method: 'POST',
    name: 'cancelUserExperiment',
    path: `${PATH}/`,
    onArgs: (
      experimentInstanceId: string,
      options: Pick<UserExperimentInstance, 'experimentInstanceVersion'>,
    ) => ({
      path: `${encodeURIComponent(experimentInstanceId)}/cancel`,
      body: JSON.stringify(options),
    }),
  },
  ...service,
);

export const updateUserExperimentAdherence = apiToImplementation(
  {
    method: 'PUT',
    name: 'updateUserExperimentAdherence',
    path: `${PATH}/`,
    onArgs: (experimentInstanceId: string, update: UpdateAdherenceRequest) => ({
      path: `${encodeURIComponent(experimentInstanceId)}/adherence`,
      body: JSON.stringify(update),
    }),
    answer: v.object({
      userExperimentInstance: ifReadable(Instance),
      adherence: ifReadable(Adherence),
      results: ifReadable(Results),
    }),
    // Missing fields are left out, so that they don't replace known ones.
    onSuccess: ({ userExperimentInstance, adherence, results }): AdherenceUpdate => ({
      ...(userExperimentInstance && { userExperimentInstance }),
      ...(adherence && { adherence }),
      ...(results && { results }),
    }),
  },
  ...service,
);
