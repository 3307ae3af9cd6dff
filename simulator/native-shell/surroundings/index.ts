// What the simulator takes for granted, as it runs in browsers and in Node, and what a phone's engine
// lacks. The bundler puts each name into the simulator's own files: the application must not see them,
// or it would miss nothing here that it will miss on a phone.

import './toSorted';
import { engine } from './engine';
import { elapsedMs } from './time';

export { AbortController } from './AbortController';
export { URL, URLSearchParams } from './addresses';
export { Headers, Request, Response } from './messages';
export { clearTimeout as clearInterval, clearTimeout, setInterval, setTimeout } from './time';

const print = (...values: unknown[]) =>
  engine.print(values.map((value) => (value instanceof Error ? value.stack : value)).join(' '));

export const console = { log: print, warn: print, error: print };
export const performance = { now: elapsedMs };
export const queueMicrotask = (work: () => void) => void Promise.resolve().then(work);

/** The polyfills fill this object when they load. */
export const Intl = {};

/** Takes the place of `globalThis` in the simulator's files. */
export const simulatorGlobal = Object.assign(Object.create(engine.global), { Intl });
