import { engine } from './engine';

const BEGIN = Date.UTC(2025, 5, 13, 13);
/**
 * The shortest delay. Without it, code that asks for its next turn again and again would stop the
 * clock.
 */
const LEAST_MS = 1;

interface Waiting {
  id: number;
  at: number;
  work: () => void;
}

/** Work that waits, sorted so that the next one is last. */
const waiting: Waiting[] = [];
let latestId = 0;
let now = 0;
let isTurning = false;
let hasEnded = false;

/**
 * Time doesn't run here: it jumps to whatever is due next, once the work before it is done. So a slow
 * machine gives an application no less time than a fast one, and nobody waits for a pause.
 */
export const elapsedMs = () => now;

engine.Date.now = () => BEGIN + now;

function takeTurn() {
  const next = waiting.pop();
  isTurning = next !== undefined;
  if (!next) return;
  now = next.at;
  engine.giveTurn(takeTurn);
  next.work();
}

function wait(id: number, ms: number, work: () => void) {
  if (hasEnded) return;
  const at = now + Math.max(Number(ms) || 0, LEAST_MS);
  const place = waiting.findLastIndex((other) => other.at > at);
  waiting.splice(place + 1, 0, { id, at, work });
  if (!isTurning) engine.giveTurn(takeTurn);
  isTurning = true;
}

type Work<Args extends unknown[]> = (...args: Args) => void;

export function setTimeout<Args extends unknown[]>(work: Work<Args>, ms = 0, ...args: Args) {
  latestId += 1;
  wait(latestId, ms, () => work(...args));
  return latestId;
}

export function setInterval<Args extends unknown[]>(work: Work<Args>, ms = 0, ...args: Args) {
  latestId += 1;
  const id = latestId;
  const repeat = () => {
    wait(id, ms, repeat);
    work(...args);
  };
  wait(id, ms, repeat);
  return id;
}

export function clearTimeout(id: unknown): void {
  const place = waiting.findIndex((one) => one.id === id);
  if (place >= 0) waiting.splice(place, 1);
}

/**
 * Forgets all waiting work, which also ends the engine's process. An application that goes on, such
 * as after an error, gets no more turns.
 */
export function endTime(): void {
  hasEnded = true;
  waiting.length = 0;
}
