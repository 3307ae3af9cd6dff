import { createSelector } from 'reselect';

import type { LabDomainState } from '#programs/base';

import { createResultsCard, type ResultsFeedCard } from './cards';

/** Gives the cards of all completed programs. A card waits until its picture is found. */
export const selectResultsCards = createSelector(
  [
    (labDomain: LabDomainState) => labDomain.completedUserExperimentWrappers,
    (labDomain: LabDomainState) => labDomain.completedProgramContentIdsToProgramComponents,
    (labDomain: LabDomainState) => labDomain.labImageIdsToSrc,
  ],
  (wrappers = [], components, addresses): ResultsFeedCard[] =>
    wrappers.flatMap(({ userExperimentInstance }) => {
      const { experimentId, experimentInstanceId, completedAt } = userExperimentInstance;
      const program = components[experimentId];
      if (!program || completedAt === undefined) return [];

      const { domain, contentTitle, imageFull } = program;
      const imageSrc = imageFull && addresses.get(imageFull);
      if (imageFull && !imageSrc) return [];
      return createResultsCard({
        experimentDomain: domain,
        experimentTitle: contentTitle,
        imageSrc,
        userExperimentInstance: { experimentInstanceId, completedAt },
      });
    }),
);
