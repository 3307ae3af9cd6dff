import { createSelector } from 'reselect';

import type { LabDomainState } from './labDomain';

/** Undefined until they were loaded. */
export const getCompletedHealthSessionInstances = createSelector(
  [(labDomain: LabDomainState) => labDomain.completedHealthSessionInstances],
  (sessions) => sessions?.filter(({ status }) => status === 'COMPLETED'),
);
