import { createContext, use, useCallback, useMemo } from 'react';

import { getPfpDomain, usePfpDomain } from '#fitness-plan';
import { askForPlan, readAnswer } from '#fitness-plan/enrolment';
import { useAsyncLoader } from '#platform/loading';
import { isKnownToBeOffline } from '#platform/utilities';

import { forgetLastLoad, loadTodaysPfpData } from './loading/fetchAllPfpData';

/** "none" is also a plan that has ended. "failed" is an error that can be tried again. */
export type PlanAnswer = 'active' | 'none' | 'loading' | 'failed';

async function loadAndAsk(): Promise<PlanAnswer> {
  await loadTodaysPfpData();
  const answer = await askForPlan();
  // A plan whose gate has never answered seems to be off.
  const isGateUnheard = !readAnswer(getPfpDomain()) && (await isKnownToBeOffline());
  if (answer === 'failed' || isGateUnheard) {
    throw new Error("It isn't known whether there is a plan.");
  }
  return answer;
}

interface PlanOnPage {
  answer: PlanAnswer;
  /** What shows may be old, or lack something. */
  hasFailed: boolean;
  reload: () => void;
}

/** What a page knows of the plan. It tells of a failure for all its parts, and they wait for it. */
export const PlanOfPage = createContext<PlanOnPage | undefined>(undefined);

const leaveToPage = async (): Promise<PlanAnswer> => 'loading';

/**
 * The same for a page that shows the plan, and for the parts of that page. It loads what is missing or
 * of an earlier day when the page opens, and all of it at `reload`.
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
    // A banner above what is known stays until there is an answer.
    if (isKnown) askAgain();
    else ask();
  }, [isKnown, ask, askAgain]);

  const hasFailed = loader.status === 'error';
  const answer = known ?? (hasFailed ? 'failed' : loader.value);
  const own = useMemo(() => ({ answer, hasFailed, reload }), [answer, hasFailed, reload]);
  return ofPage ?? own;
}
