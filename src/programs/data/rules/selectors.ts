import { createSelector } from 'reselect';

import { Domain } from '#platform/catalog';
import {
  getCompletedHealthSessionInstances,
  type HealthSessionInstance,
  type LabDomainState,
  type UserExperimentWrapper,
} from '#programs/base';

// Selectors for the slice. They give the same value as long as their part of it doesn't change.

type Wrappers = readonly UserExperimentWrapper[];

const NOTHING: never[] = [];
const activeOf = (labDomain: LabDomainState): Wrappers =>
  labDomain.activeUserExperimentWrappers ?? NOTHING;
const completedOf = (labDomain: LabDomainState): Wrappers =>
  labDomain.completedUserExperimentWrappers ?? NOTHING;

export const activeAndCompletedUserExperimentsSelector = createSelector(
  [activeOf, completedOf],
  (active, completed): Wrappers => [...active, ...completed],
);

/** Completed programs by their content ids. */
export const completedExperimentsSelector = createSelector(
  [completedOf],
  (completed): ReadonlyMap<string, Wrappers> => {
    const byProgram = new Map<string, Wrappers>();
    for (const wrapper of completed) {
      const { experimentId } = wrapper.userExperimentInstance;
      byProgram.set(experimentId, [...(byProgram.get(experimentId) ?? []), wrapper]);
    }
    return byProgram;
  },
);

const selectByOutcome = (isAdhered: boolean) =>
  createSelector([completedOf], (completed): Wrappers =>
    completed.filter(({ adherence }) => adherence?.rate.isAdhered === isAdhered),
  );

export const successfullyCompletedExperimentsSelector = selectByOutcome(true);
/** Programs that weren't kept to. If no days are known, a program is in neither list. */
export const unsuccessfullyCompletedExperiments = selectByOutcome(false);

/** Counts the running programs that the catalog knows. */
export function getDisplayableActiveUserExperimentCount(labDomain: LabDomainState): number {
  const components = labDomain.activeProgramContentIdsToProgramComponents;
  return activeOf(labDomain).filter(({ userExperimentInstance }) =>
    Object.hasOwn(components, userExperimentInstance.experimentId),
  ).length;
}

/** Lists running programs that the catalog has withdrawn, once it has answered for all. */
export const withdrawnUserExperimentsSelector = createSelector(
  [activeOf, (labDomain: LabDomainState) => labDomain.activeProgramContentIdsToProgramComponents],
  (active, components): Wrappers =>
    active.filter((one) => !Object.hasOwn(components, one.userExperimentInstance.experimentId)),
);

export type DomainCounts = readonly { domain: Domain; count: number }[];

const PROGRAM_DOMAINS = [
  Domain.ACTIVITY,
  Domain.SLEEP,
  Domain.NUTRITION,
  Domain.MINDFULNESS,
  Domain.TONE,
];

const SINGLES_DOMAINS = [
  { domain: Domain.ACTIVITY, contentTypes: ['WORKOUT', 'AI_WORKOUT', 'CHECK_IN_WORKOUT'] },
  { domain: Domain.NUTRITION, contentTypes: ['RECIPE'] },
  { domain: Domain.SLEEP, contentTypes: ['SLEEP_SINGLE'] },
  { domain: Domain.MINDFULNESS, contentTypes: ['MINDFULNESS_SINGLE'] },
];

interface CompletedCounts {
  /** The number of programs, including those that the catalog no longer has. */
  programsTotalCount: number;
  programsDomainsCount: DomainCounts;
  singlesDomainsCount: DomainCounts;
}

const countOfTypes = (
  contentTypes: readonly string[],
  sessions: readonly HealthSessionInstance[] = NOTHING,
) => sessions.filter(({ contentType }) => contentTypes.includes(contentType)).length;

/** Counts the completed contents of these types. */
export const successfulSinglesCompletedContentCountForTypesSelector = createSelector(
  [
    getCompletedHealthSessionInstances,
    (_: LabDomainState, contentTypes: readonly string[]) => contentTypes,
  ],
  (sessions, contentTypes) => countOfTypes(contentTypes, sessions),
);

/** Counts what the person has completed in each domain. Programs count if they were kept to. */
export const successfulCompletedDomainCountsSelector = createSelector(
  [
    successfullyCompletedExperimentsSelector,
    (labDomain: LabDomainState) => labDomain.completedProgramContentIdsToProgramComponents,
    getCompletedHealthSessionInstances,
  ],
  (programs, components, sessions): CompletedCounts => {
    const domains = programs.map(
      ({ userExperimentInstance }) => components[userExperimentInstance.experimentId]?.domain,
    );
    return {
      programsTotalCount: programs.length,
      programsDomainsCount: PROGRAM_DOMAINS.map((domain) => ({
        domain,
        count: domains.filter((one) => one === domain).length,
      })),
      singlesDomainsCount: SINGLES_DOMAINS.map(({ domain, contentTypes }) => ({
        domain,
        count: countOfTypes(contentTypes, sessions),
      })),
    };
  },
);
