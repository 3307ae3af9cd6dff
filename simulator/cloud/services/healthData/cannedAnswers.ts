import { simulatedState } from '#simulator/state';

const canned = simulatedState<readonly { operationName: string; body: object }[]>(
  'cloud.healthData.cannedAnswers',
  () => [],
);

/**
 * Answers the next operation of that name with this body, without running it. The body may hold
 * errors beside data, or no data.
 */
export function answerNextWith(operationName: string, body: object): void {
  canned.update((earlier) => [...earlier, { operationName, body }]);
}

export function takeCannedAnswer(operationName: string | null | undefined): object | undefined {
  const answer = canned.get().find((candidate) => candidate.operationName === operationName);
  if (answer) canned.update((all) => all.filter((other) => other !== answer));
  return answer?.body;
}
