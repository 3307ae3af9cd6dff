import { createSelector } from 'reselect';

import type { LabDomainState } from './labDomain';

/** Undefined until they were loaded. */
export const getCompletedHealthSessionInstances = createSelector(
  [(labDomain: LabDomainState) => labDomain.completedHealthSessionInstances],
  (sessions) => sessions?.filter(({ status }) => status === 'COMPLETED'),
);

/** How often the person has completed a content of these types. */
export const successfulSinglesCompletedContentCountForTypesSelector = createSelector(
  [
    getCompletedHealthSessionInstances,
    (_labDomain: LabDomainState, contentTypes: readonly string[]) => contentTypes,
  ],
  (sessions = [], contentTypes) =>
    sessions.filter(({ contentType }) => contentTypes.includes(contentType)).length,
);
