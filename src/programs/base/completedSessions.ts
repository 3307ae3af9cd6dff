import { createSelector } from 'reselect';

import type { LabDomainState } from './labDomain';

/** The person's completed sessions. Undefined until they were loaded. */
export const getCompletedHealthSessionInstances = createSelector(
  [(labDomain: LabDomainState) => labDomain.completedHealthSessionInstances],
  (sessions) => sessions?.filter(({ status }) => status === 'COMPLETED'),
);
