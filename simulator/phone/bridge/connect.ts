import type { Phone } from '#native';
import { keepPromised } from '#simulator/promises';
import { takeStep } from '#simulator/steps';

import { copy } from './copy';
import { openConnection, subscribe, watchRun } from './runningApplication';
import { sendRequest, type Send } from './sendRequest';
import { findMember, findSimulatedModule, type SimulatedModule } from './simulateModule';

const never = () => new Promise<never>(() => {});

/** The phone as one run of the application sees it. All that it asks passes here as a step. */
export function connect(send: Send): Phone {
  const connection = openConnection();

  /** Kills can come before the call, while it waits at a stop, or ahead of its answer. */
  function whileAlive<Result>(
    call: (takeLivingStep: typeof takeStep) => Promise<Result>,
  ): Promise<Result> {
    const isAlive = watchRun(connection);
    if (!isAlive()) return never();

    const answer = call((step, work) => takeStep(step, () => (isAlive() ? work() : never())));
    return answer.finally(() => (isAlive() ? undefined : never()));
  }

  function readMember(module: SimulatedModule, memberName: string) {
    const { name, promises, subjectOf, takesNoSteps } = module;
    const member = findMember(module, memberName);
    // A constant is read on each use and is read-only, so it isn't copied each time.
    if (typeof member !== 'function') return member;

    return (...given: unknown[]) => {
      const args = given.map(copy);
      const step = [`${name}.${memberName}`, subjectOf?.(args[0])].filter(Boolean).join(' ');
      const promised = promises?.[memberName] ?? true;
      const work = async () => copy(keepPromised(await member(...args), promised));
      const answer = whileAlive((take) => (takesNoSteps ? work() : take(step, work)));
      // Nobody awaits a function that answers nothing: its refusal must not count as unhandled.
      answer.catch(() => {});
      return answer;
    };
  }

  return {
    findModule(name) {
      const module = findSimulatedModule(name);
      return module && new Proxy({}, { get: (_, member) => readMember(module, String(member)) });
    },

    listen(moduleName, eventName, listener) {
      const subscription = { moduleName, eventName, listener };
      subscribe(connection, subscription);
      return () => void connection.subscriptions.delete(subscription);
    },

    fetch: (url, init = {}) => whileAlive((take) => sendRequest(url, init, send, take)),
  };
}
