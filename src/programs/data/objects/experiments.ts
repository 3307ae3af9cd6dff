/*
 * Loads the person's running and ended programs, the catalog's components for both, and the
 * completed sessions into the slice, and keeps each of them for the next start. The components
 * depend on the lists of programs: their DAOs read the ids from the slice, so the matching list
 * has to be loaded first. Without a list there are no ids, and the components' result is empty.
 * Restoring writes straight to the slice and not to a DAO's memory, so restored data shows at once
 * but still counts as cold until the first load.
 */
import { dispatch, getActionCreators } from '#core/store';
import { ONE_SECOND_MS } from '#platform/utilities';
import {
  getLabDomain,
  type HealthSessionInstance,
  type LabDomainState,
  type UserExperimentWrapper,
} from '#programs/base';
import { HealthSessionInstances, ProgramComponentsById, UserExperiments } from '#programs/schemas';

import { getCompletedHealthSessions, getUserExperiments } from '../services';
import { createManagedDao } from './createManagedDao';
import { statumCacheTtlMillis } from './freshness';
import { getUpdatedProgramComponents, programIdsOf } from './getUpdatedProgramComponents';
import { mergeLoadedExperiments } from './mergeLoadedExperiments';
import { keepInCache, storedAsItIs } from './restoring';

/** Running programs change often, by answers and by the band's data. */
const ACTIVE_TTL_MS = 30 * ONE_SECOND_MS;

type Wrappers = readonly UserExperimentWrapper[];

/**
 * Makes a DAO for programs of one status. An answer doesn't simply replace the list: it's merged
 * with the list from before the request and the present one, so that what the person did meanwhile
 * can be told from what the cloud changed.
 */
function createExperimentsDao(
  daoId: string,
  ttlMillis: number,
  status: 'ACTIVE' | 'COMPLETED',
  getHeld: (labDomain: LabDomainState) => Wrappers | undefined,
  keep: (wrappers: Wrappers) => void,
) {
  return createManagedDao({
    daoId,
    ttlMillis,
    async load(callerId) {
      // Has to be read before the request. Read afterwards, it would equal the present list, and
      // changes made during the load would go unnoticed.
      const whenAsked = getHeld(getLabDomain());
      return { whenAsked, loaded: await getUserExperiments(callerId, [status]) };
    },
    // Reads the slice again, as the list may have changed since `whenAsked` was noted.
    keep: ({ whenAsked, loaded }) =>
      keep(mergeLoadedExperiments(whenAsked, getHeld(getLabDomain()), loaded)),
  });
}

const getActive = (labDomain: LabDomainState) => labDomain.activeUserExperimentWrappers;
const keepActive = (wrappers: Wrappers) =>
  dispatch(getActionCreators().updateActiveUserExperimentWrappers(wrappers));

const getCompleted = (labDomain: LabDomainState) => labDomain.completedUserExperimentWrappers;
const keepCompleted = (wrappers: Wrappers) =>
  dispatch(getActionCreators().updateCompletedUserExperimentWrappers(wrappers));

/** Loads the running programs. */
export const activeExperimentsDao = createExperimentsDao(
  'activeUserExperimentsDao',
  ACTIVE_TTL_MS,
  'ACTIVE',
  getActive,
  keepActive,
);

/** Loads the programs that have ended. */
export const completedExperimentsDao = createExperimentsDao(
  'completedUserExperimentsDao',
  statumCacheTtlMillis,
  'COMPLETED',
  getCompleted,
  keepCompleted,
);

/** Loads the catalog's data about the running programs. */
export const activeProgramComponentsDao = createManagedDao({
  daoId: 'activeProgramComponentsDao',
  ttlMillis: statumCacheTtlMillis,
  // Depends only on the ids, as each answer has a new list of the same programs.
  getDependencies: () => programIdsOf(getActive(getLabDomain())).join(),
  // With components held for program A and the ids A and B, a fresh state loads only B, while an
  // outdated one loads both. The fresh case comes up when the ids have changed within the hour.
  load(callerId, isOutdated) {
    const { activeProgramContentIdsToProgramComponents: held } = getLabDomain();
    const ids = programIdsOf(getActive(getLabDomain()));
    return getUpdatedProgramComponents(callerId, held, ids, isOutdated);
  },
  keep: (components) => dispatch(getActionCreators().updateActiveProgramComponents(components)),
});

/**
 * Loads the catalog's data about the ended programs. It looks only at what is held for ended ones,
 * so a program that has just ended is requested again, even if its components were there while it
 * was running.
 */
export const completedProgramComponentsDao = createManagedDao({
  daoId: 'completedProgramComponentsDao',
  ttlMillis: statumCacheTtlMillis,
  // An ended program that is repeated adds no new id, so the text stays the same and no load
  // follows from it.
  getDependencies: () => programIdsOf(getCompleted(getLabDomain())).join(),
  load(callerId, isOutdated) {
    const { completedProgramContentIdsToProgramComponents: held } = getLabDomain();
    const ids = programIdsOf(getCompleted(getLabDomain()));
    return getUpdatedProgramComponents(callerId, held, ids, isOutdated);
  },
  keep: (components) => dispatch(getActionCreators().updateCompletedProgramComponents(components)),
});

type Sessions = readonly HealthSessionInstance[];
const keepSessions = (sessions: Sessions) =>
  dispatch(getActionCreators().updateCompletedHealthSessionInstances(sessions));

/** Loads completed workouts, recipes and short sessions. After completing one, load them again. */
export const completedHealthSessionsDao = createManagedDao({
  daoId: 'completedHealthSessionsDao',
  ttlMillis: 0,
  // The DAO also passes `isOutdated`, which this function keeps from the service, as the sessions
  // are loaded in the same way in either case.
  load: (callerId) => getCompletedHealthSessions(callerId),
  keep: keepSessions,
});

keepInCache({
  key: 'activeUserExperimentsDao',
  version: () => 1,
  ...storedAsItIs<Wrappers | undefined>(UserExperiments),
  getSource: getActive,
  // The list is undefined until it was loaded once. Such a stored value is skipped, so that it
  // can't overwrite a list in the slice.
  restore: (wrappers) => wrappers && keepActive(wrappers),
});

keepInCache({
  key: 'completedUserExperimentsDao',
  version: () => 1,
  ...storedAsItIs<Wrappers | undefined>(UserExperiments),
  getSource: getCompleted,
  restore: (wrappers) => wrappers && keepCompleted(wrappers),
});

keepInCache({
  key: 'activeProgramComponentsDao',
  version: () => 1,
  ...storedAsItIs(ProgramComponentsById),
  getSource: (labDomain) => labDomain.activeProgramContentIdsToProgramComponents,
  // Needs no check for undefined, unlike the lists: without any programs, the components are an
  // empty object.
  restore: (components) => dispatch(getActionCreators().updateActiveProgramComponents(components)),
});

keepInCache({
  key: 'completedProgramComponentsDao',
  version: () => 1,
  ...storedAsItIs(ProgramComponentsById),
  getSource: (labDomain) => labDomain.completedProgramContentIdsToProgramComponents,
  restore: (components) =>
    dispatch(getActionCreators().updateCompletedProgramComponents(components)),
});

keepInCache({
  key: 'completedHealthSessionsDao',
  version: () => 1,
  ...storedAsItIs<Sessions | undefined>(HealthSessionInstances),
  getSource: (labDomain) => labDomain.completedHealthSessionInstances,
  // As with the programs, undefined means that nothing was loaded yet, while an empty list is a
  // real answer and is restored.
  restore: (sessions) => sessions && keepSessions(sessions),
});
