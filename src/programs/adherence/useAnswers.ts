import { useState } from 'react';

import { useNetworkStatus } from '#platform/utilities';
import type { UserExperimentWrapper } from '#programs/base';
import { updateAdherenceForDay } from '#programs/data';

import { getString } from './strings';

type Answers = ReadonlyMap<string, boolean>;

export type AnswerDay = (dayId: string, isAdhered: boolean) => Promise<void>;

/** Sends answers, and tells which ones are on their way, by the days' ids. */
export function useAnswers(wrapper: UserExperimentWrapper): [Answers, AnswerDay] {
  const [underWay, setUnderWay] = useState<Answers>(new Map());

  async function answerDay(dayId: string, isAdhered: boolean) {
    setUnderWay((answers) => new Map(answers).set(dayId, isAdhered));
    await updateAdherenceForDay('AdherenceWidget', dayId, isAdhered, wrapper);
    setUnderWay((answers) => new Map([...answers].filter(([id]) => id !== dayId)));
  }

  return [underWay, answerDay];
}

/** What to know before answering: without a network an answer isn't kept. */
export const useObstacle = (): string | undefined =>
  useNetworkStatus()?.isInternetReachable === false ? getString('answer_offline') : undefined;
