import { simulatedState } from '#simulator/state';

import { hasChangedSomething } from './changes';
import { route } from './route';
import type { Service } from './Service';
import { afterOneRequest, answerInTrouble, type Fault, type Trouble } from './trouble';

export interface ReceivedRequest {
  method: string;
  url: string;
  /** The request's headers, by their names in lower case. */
  headers: Record<string, string>;
  body: string;
}

/** A fault replaces the one before it. Without `times` it lasts until `recover`. */
export interface ServiceControls {
  refuse(status: number, times?: number): void;
  /** Makes the service accept requests and never answer them. */
  silence(): void;
  /** Makes the service answer status 200 with a body that isn't JSON. */
  answerNonsense(times?: number): void;
  /** Makes the service do its work, and then break the connection. */
  loseAnswer(times?: number): void;
  /** Breaks the connection before the whole request has come, so nothing is done. */
  breakOff(times?: number): void;
  /** Makes the service wait before it does anything, in addition to any fault. */
  delay(milliseconds: number): void;
  /** Ends fault and delay for the requests to come. */
  recover(): void;
  trouble(): Trouble;
  /** The latest hundred requests, oldest first, whatever became of them. */
  requests(): readonly ReceivedRequest[];
  /**
   * How many requests have changed something. Repeated ones that the service recognizes don't
   * count.
   */
  writes(): number;
}

const REQUESTS_KEPT = 100;

/** This object is replaced by each reset, so that requests notice it. */
const lifetime = simulatedState('cloud.lifetime', () => ({}), { fleeting: true });

const never = () => new Promise<never>(() => {});

/** Gives a service what all have in common: a record of its requests, and ways to misbehave. */
export function hostService(name: string, service: Service) {
  const trouble = simulatedState<Trouble>(`cloud.${name}.trouble`, () => ({}));
  const received = simulatedState<ReceivedRequest[]>(`cloud.${name}.requests`, () => [], {
    fleeting: true,
  });
  const writes = simulatedState(`cloud.${name}.writes`, () => 0);

  function setFault(fault: Fault) {
    trouble.update((before) => ({ ...before, fault: fault.times === 0 ? undefined : fault }));
  }

  const controls: ServiceControls = {
    refuse: (status, times) => setFault({ kind: 'refuse', status, times }),
    silence: () => setFault({ kind: 'silence' }),
    answerNonsense: (times) => setFault({ kind: 'answerNonsense', times }),
    loseAnswer: (times) => setFault({ kind: 'loseAnswer', times }),
    breakOff: (times) => setFault({ kind: 'breakOff', times }),
    delay: (delayMs) => trouble.update((before) => ({ ...before, delayMs })),
    recover: () => trouble.set({}),
    trouble: () => trouble.get(),
    requests: () => received.get(),
    writes: () => writes.get(),
  };

  async function work(request: Request): Promise<Response> {
    const answer = await route(service, request);
    if (hasChangedSomething(request, answer)) writes.update((count) => count + 1);
    return answer;
  }

  async function handle(request: Request): Promise<Response> {
    if (request.signal.aborted) throw request.signal.reason;

    const receivedIn = lifetime.get();
    const met = trouble.get();
    trouble.update(afterOneRequest);
    const entry = await describe(request);
    received.update((earlier) => [...earlier, entry].slice(-REQUESTS_KEPT));

    // A slow request must not do its work on the services of the next test.
    const workIfAlive = () => (lifetime.get() === receivedIn ? work(request) : never());
    return answerInTrouble(met, workIfAlive, request.signal);
  }

  return { name, host: service.host, controls, handle };
}

async function describe(request: Request): Promise<ReceivedRequest> {
  const headers: Record<string, string> = {};
  request.headers.forEach((value, name) => (headers[name.toLowerCase()] = value));
  return { method: request.method, url: request.url, headers, body: await request.clone().text() };
}
