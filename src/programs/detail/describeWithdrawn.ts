import { CollectionType, Domain, PageStatus } from '#platform/catalog';
import {
  getLabDomain,
  getString as getLabString,
  type ProgramDetailComponents,
  type UserExperimentWrapper,
} from '#programs/base';

import { getString } from './strings';

export interface Program extends ProgramDetailComponents {
  /** Whether the catalog has withdrawn the program, so that it can't start again. */
  isWithdrawn?: boolean;
}

/**
 * Describes a withdrawn program by what the phone knows. While it runs, it can be finished or
 * canceled, and then its results can be seen. Undefined if the person has never followed it.
 */
export function describeWithdrawn(contentId: string): Program | undefined {
  const lab = getLabDomain();
  const isMeant = ({ userExperimentInstance }: UserExperimentWrapper) =>
    userExperimentInstance.experimentId === contentId;
  const running = lab.activeUserExperimentWrappers?.find(isMeant);
  const wrapper = running ?? lab.completedUserExperimentWrappers?.find(isMeant);
  if (!wrapper) return undefined;

  // A new phone knows nothing of the program, so there are fallbacks.
  const known =
    lab.activeProgramContentIdsToProgramComponents[contentId] ??
    lab.completedProgramContentIdsToProgramComponents[contentId];
  return {
    isWithdrawn: true,
    contentIdentifier: {
      contentId,
      revisionId: wrapper.userExperimentInstance.experimentVersion,
    },
    domainId: known?.domain ?? Domain.FEATURED,
    contentTitle: known?.contentTitle ?? getLabString('ridez_program_without_title'),
    contentImage: known?.imageFull,
    description: getString(running ? 'withdrawn_text' : 'withdrawn_ended_text'),
    duration: known?.duration,
    provider: known?.provider,
    pageStatus: PageStatus.None,
    adherenceCollectionType: known?.collectionType ?? CollectionType.AUTO,
    adherencePrompt: known?.adherencePrompt ?? '',
    adherenceReminder: known?.adherenceReminder,
    informationalMediaAssets: [],
    dailyMediaAssets: known?.dailyMediaAssets,
    segmentMediaAssets: known?.segmentMediaAssets,
  };
}
