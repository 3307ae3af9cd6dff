import { json } from './answers';

/** A fault lasts for the next `times` requests, or without them until the service recovers. */
export type Fault = { times?: number } & (
  | { kind: 'refuse'; status: number }
  | { kind: 'silence' }
  | { kind: 'answerNonsense' }
  | { kind: 'loseAnswer' }
  | { kind: 'breakOff' }
);

/** What is wrong with a service. It can be slow and have a fault at once. */
export interface Trouble {
  delayMs?: number;
  fault?: Fault;
}

/** The trouble that is left after one request. */
export function afterOneRequest(trouble: Trouble): Trouble {
  const { fault, ...rest } = trouble;
  if (fault?.times === undefined) return trouble;
  return fault.times > 1 ? { ...rest, fault: { ...fault, times: fault.times - 1 } } : rest;
}

/** Answers as a service in that trouble does. `work` is what it would do if all were well. */
export async function answerInTrouble(
  { delayMs, fault }: Trouble,
  work: () => Promise<Response>,
  signal: AbortSignal,
): Promise<Response> {
  if (delayMs) await wait(delayMs, signal);
  if (!fault) return work();

  switch (fault.kind) {
    case 'refuse':
      return json({ message: 'The service was told to refuse.' }, fault.status);
    case 'silence':
      return untilAborted(signal);
    case 'answerNonsense':
      return new Response('<html>Welcome to the lobby', {
        headers: { 'content-type': 'text/html' },
      });
    case 'loseAnswer':
      await work();
      throw new TypeError('Network request failed: the connection broke.');
    case 'breakOff':
      throw new TypeError('Network request failed: the connection broke halfway.');
  }
}

function wait(milliseconds: number, signal: AbortSignal): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, milliseconds);
    untilAborted(signal).catch((reason: unknown) => {
      clearTimeout(timer);
      reject(reason);
    });
  });
}

function untilAborted(signal: AbortSignal): Promise<never> {
  return new Promise((_, reject) => {
    if (signal.aborted) reject(signal.reason);
    else signal.addEventListener('abort', () => reject(signal.reason), { once: true });
  });
}
