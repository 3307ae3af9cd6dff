import { getState, useStoreSelector } from '#core/store';

import type { PFPDomainState } from './pfp/PFPDomainState';
import { initialPFPDomainState } from './pfp/store';
import { RWobQuestState } from './wob-quest/records';

/** The present state of the plan's slice. */
export const getPfpDomain = (): PFPDomainState => getState().pfpDomain ?? initialPFPDomainState;

/** Selects a value from the plan's slice, and redraws when it changes. */
export const usePfpDomain = <Value>(select: (state: PFPDomainState) => Value): Value =>
  useStoreSelector(({ pfpDomain }) => select(pfpDomain ?? initialPFPDomainState));

const noQuestionnaires = RWobQuestState();

/** The present state of the questionnaires and their answers. */
export const getWobQuestDomain = (): RWobQuestState =>
  getState().wobQuestDomain ?? noQuestionnaires;
