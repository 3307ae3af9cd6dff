import { DateTime } from 'luxon';
import { createSelector } from 'reselect';

import type { LabDomainState } from '#programs/base';

import { resultCardKey, type ResultsFeedCard } from './cards';

const WINDOW_HOURS = 48;

/** Of all programs that the person has been through. One waits until its picture is found. */
const selectAll = createSelector(
  [
    (labDomain: LabDomainState) => labDomain.completedUserExperimentWrappers,
    (labDomain: LabDomainState) => labDomain.completedProgramContentIdsToProgramComponents,
    (labDomain: LabDomainState) => labDomain.labImageIdsToSrc,
  ],
  (wrappers = [], components, addresses) =>
    wrappers.flatMap(({ userExperimentInstance }) => {
      const { experimentId, experimentInstanceId, completedAt } = userExperimentInstance;
      const program = components[experimentId];
      if (!program || completedAt === undefined) return [];

      const { domain, contentTitle, imageFull } = program;
      const imageSrc = imageFull && addresses.get(imageFull);
      if (imageFull && !imageSrc) return [];
      return {
        completedAt,
        card: {
          key: `${resultCardKey}/${experimentInstanceId}`,
          slotLayoutMetadata: { date: DateTime.fromMillis(completedAt) },
          data: {
            experimentDomain: domain,
            experimentTitle: contentTitle,
            imageSrc,
            userExperimentInstance,
          },
        } satisfies ResultsFeedCard,
      };
    }),
);

/** A card for each program that has ended between the two, both included. */
export const selectResultsCards = (
  labDomain: LabDomainState,
  windowEnd: DateTime,
  windowStart: DateTime = DateTime.now().minus({ hours: WINDOW_HOURS }),
): ResultsFeedCard[] =>
  selectAll(labDomain)
    .filter(
      ({ completedAt }) =>
        windowStart.toMillis() <= completedAt && completedAt <= windowEnd.toMillis(),
    )
    .map(({ card }) => card);
