// Replaces the phone's engine where there is none: `node runInNode.mjs script.js`. The script runs
// in Node's engine, reduced to what the phone's has, and finds what `hermes` offers as a command.

import { readFileSync } from 'node:fs';
import vm from 'node:vm';

/** @param {string} name */
const read = (name) => readFileSync(new URL(name, import.meta.url), 'utf8');
const [file = ''] = process.argv.slice(2);

const context = vm.createContext();
const phone = vm.runInContext('globalThis', context);

const known = new Set(read('names.txt').trim().split('\n'));
const names = vm.runInContext(`(() => {${read('listNames.js')}\nreturn listNames();})()`, context);
for (const { name, owner, key } of names) {
  if (!known.has(name)) Reflect.deleteProperty(owner, key);
}

// Without this limit, errors would have no stacks at all.
phone.Error.stackTraceLimit = 50;

const encoder = new TextEncoder();
let rejections = 0;
Object.assign(phone, {
  atob,
  btoa,
  TextDecoder,
  TextEncoder: class {
    /** @param {string} text */
    encode = (text) => new phone.Uint8Array(encoder.encode(text));
  },
  print: console.log,
  setTimeout: setImmediate,
  HermesInternal: {
    hasPromise: () => true,
    /** @param {{ onUnhandled(id: number, reason: unknown): void }} tracker */
    enablePromiseRejectionTracker({ onUnhandled }) {
      process.on('unhandledRejection', (reason) => onUnhandled(++rejections, reason));
    },
  },
});
new vm.Script(readFileSync(file, 'utf8'), { filename: file }).runInContext(context);
