// The cost of an application that nobody touches: each visit lists its calls, minute by minute.

import { simulatedCloud } from '#simulator/cloud';
import type { Visit } from '#simulator/native-shell';
import { simulatedPhone } from '#simulator/phone';

const MINUTE_MS = 60_000;
const ANSWER_MS = 100;

export interface Minute {
  requests: number;
  calls: number;
}

const isRequest = (step: string) => step.split(' ')[0]?.includes('/') ?? false;

async function countMinute(): Promise<Minute> {
  const steps: string[] = [];
  const stop = simulatedPhone.steps.watch((step) => {
    steps.push(step);
    return () => {};
  });
  await new Promise((resolve) => setTimeout(resolve, MINUTE_MS));
  stop();
  const requests = steps.filter(isRequest).length;
  return { requests, calls: steps.length - requests };
}

const leaveAlone = (minutes: number, areServicesIll = false): Visit => ({
  phone: { paired: true },
  prepare() {
    for (const service of simulatedCloud.serviceNames.map(simulatedCloud.service)) {
      // The delay lets requests overlap, so that callers who ask meanwhile share the answer.
      service.delay(ANSWER_MS);
      if (areServicesIll) service.refuse(503);
    }
  },
  async walk(_hand, { tell }) {
    for (let minute = 0; minute < minutes; minute++) tell(JSON.stringify(await countMinute()));
  },
});

export const home = leaveAlone(62);
export const homeWithIllServices = leaveAlone(40, true);

/**
 * Wakes the application in the background, as the phone does for the band, which has nothing new,
 * or for a silent push.
 */
export const background: Visit = {
  ...leaveAlone(1),
  prepare: () => simulatedPhone.appState.set('background'),
};
