import { createSelector } from 'reselect';

import {
  autoAdherenceLastSortFnForProgramComponents,
  getSafeCatalogComparisonWrapperForProgramComponents,
  idAlphabeticSortFnForProgramComponents,
  type LabDomainState,
  type ProgramComponents,
  type UserExperimentWrapper,
} from '#programs/base';

export interface ActiveLabInfo {
  catalogExperiment: ProgramComponents;
  userExperimentWrapper: UserExperimentWrapper;
}

const compare = getSafeCatalogComparisonWrapperForProgramComponents([
  autoAdherenceLastSortFnForProgramComponents,
  idAlphabeticSortFnForProgramComponents,
]);

/** The running programs that the catalog knows. Undefined until they were loaded. */
export const getActiveLabInfo = createSelector(
  [
    (labDomain: LabDomainState) => labDomain.activeUserExperimentWrappers,
    (labDomain: LabDomainState) => labDomain.activeProgramContentIdsToProgramComponents,
  ],
  (wrappers, components): ActiveLabInfo[] | undefined =>
    wrappers
      ?.flatMap((userExperimentWrapper) => {
        const catalogExperiment =
          components[userExperimentWrapper.userExperimentInstance.experimentId];
        return catalogExperiment ? [{ catalogExperiment, userExperimentWrapper }] : [];
      })
      .toSorted((one, other) => compare(one.catalogExperiment, other.catalogExperiment)),
);
