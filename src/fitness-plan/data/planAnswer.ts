import { createContext, use, useCallback, useMemo } from 'react';

import { getPfpDomain, usePfpDomain } from '#fitness-plan';
import { askForPlan, readAnswer } from '#fitness-plan/enrolment';
import { useAsyncLoader } from '#platform/loading';
import { isKnownToBeOffline } from '#platform/utilities';

import { forgetLastLoad, loadTodaysPfpData } from './loading/fetchAllPfpData';

/**
 * What is known of the person's plan. "none" also means that the plan has ended. "failed" is an
 * error that can be tried again.
 */
export type PlanAnswer = 'active' | 'none' | 'loading' | 'failed';

async function loadAndAsk(): Promise<PlanAnswer> {
  await loadTodaysPfpData();
  const answer = await askForPlan();
  // A plan whose gate has never answered seems to be off.
  const isGateUnheard = !readAnswer(getPfpDomain()) && (await isKnownToBeOffline());
  if (answer === 'failed' || isGateUnheard) {
    throw new Error("It isn't known whether there is a plan.");
  }
  // The store knows a running plan. If it no longer does, the person has lost the feature.
  return 'none';
}

interface PlanOnPage {
  answer: PlanAnswer;
  /** Whether loading has failed. The page may then show old data, or lack some. */
  hasFailed: boolean;
  reload: () => void;
}

/**
 * What a page knows of the plan. The page reports failures for all its parts, and they wait for it.
 */
export const PlanOfPage = createContext<PlanOnPage | undefined>(undefined);

const leaveToPage = async (): Promise<PlanAnswer> => 'loading';

/**
 * What is known of the plan, for a page and its parts. Loads missing data and those of an earlier
 * day when the page opens, and everything at `reload`.
 */
export function usePlanAnswer(): PlanOnPage {
  const ofPage = use(PlanOfPage);
  const known = usePfpDomain(readAnswer);
  const loader = useAsyncLoader<PlanAnswer, PlanAnswer>(
    ofPage ? leaveToPage : loadAndAsk,
    'loading',
  );
  const { reload: ask, reloadWithoutSpinner: askAgain } = loader;
  const isKnown = known !== undefined;
  const reload = useCallback(() => {
    forgetLastLoad();
    // The banner above older data stays until there is an answer.
    if (isKnown) askAgain();
    else ask();
  }, [isKnown, ask, askAgain]);

  const hasFailed = loader.status === 'error';
  const answer = known ?? (hasFailed ? 'failed' : loader.value);
  const own = useMemo(() => ({ answer, hasFailed, reload }), [answer, hasFailed, reload]);
  return ofPage ?? own;
}
