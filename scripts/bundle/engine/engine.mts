import { fileURLToPath } from 'node:url';

/**
 * The phone's own engine, as the variable HERMES names it. Without one Node's takes its place, less all
 * that the phone's hasn't got.
 */
const hermes = process.env.HERMES;

export const engineName = hermes
  ? `the phone's own engine, ${hermes}`
  : "Node's engine (no HERMES)";

/** Compiles what is called alone: an application uses little of its script at once. */
const OPTIONS = ['-w', '-lazy', '-Xes6-block-scoping'];

/** The program that runs a script, with its arguments. */
export function engineCommand(script: string): [program: string, args: string[]] {
  return hermes
    ? [hermes, [...OPTIONS, script]]
    : [process.execPath, [fileURLToPath(new URL('runInNode.mjs', import.meta.url)), script]];
}
