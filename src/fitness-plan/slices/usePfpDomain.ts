import { getState, useStoreSelector } from '#core/store';

import type { PFPDomainState } from './pfp/PFPDomainState';
import { initialPFPDomainState } from './pfp/store';
import { RWobQuestState } from './wob-quest/records';

/** The plan's slice as it is now. */
export const getPfpDomain = (): PFPDomainState => getState().pfpDomain ?? initialPFPDomainState;

/** Reads from the plan's slice, and redraws when what it read is another value. */
export const usePfpDomain = <Value>(select: (state: PFPDomainState) => Value): Value =>
  useStoreSelector(({ pfpDomain }) => select(pfpDomain ?? initialPFPDomainState));

const noQuestionnaires = RWobQuestState();

/** The questionnaires and their answers as they are now. */
export const getWobQuestDomain = (): RWobQuestState =>
  getState().wobQuestDomain ?? noQuestionnaires;
