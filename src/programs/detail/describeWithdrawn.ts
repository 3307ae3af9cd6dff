import { CollectionType, Domain, PageStatus } from '#platform/catalog';
import {
  getLabDomain,
  getString as getLabString,
  type ProgramDetailComponents,
} from '#programs/base';

import { getString } from './strings';

export interface Program extends ProgramDetailComponents {
  /** It can't begin anew. */
  isWithdrawn?: boolean;
}

/**
 * A program that runs although the catalog has withdrawn it, from what the phone knows: so it can be
 * finished or canceled. Undefined if it doesn't run.
 */
export function describeWithdrawn(contentId: string): Program | undefined {
  const { activeUserExperimentWrappers: running, activeProgramContentIdsToProgramComponents } =
    getLabDomain();
  const wrapper = running?.find((one) => one.userExperimentInstance.experimentId === contentId);
  if (!wrapper) return undefined;

  // A new phone has never heard of it.
  const known = activeProgramContentIdsToProgramComponents[contentId];
  return {
    isWithdrawn: true,
    contentIdentifier: {
      contentId,
      revisionId: wrapper.userExperimentInstance.experimentVersion,
      contentType: 'PROGRAM',
    },
    domainId: known?.domain ?? Domain.FEATURED,
    contentTitle: known?.contentTitle ?? getLabString('ridez_program_without_title'),
    contentImage: known?.imageFull,
    description: getString('withdrawn_text'),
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
