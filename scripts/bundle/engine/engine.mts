import { fileURLToPath } from 'node:url';

/**
 * The phone's own engine, which the variable HERMES names. Without it, Node's engine is used,
 * reduced to what the phone's has.
 */
const hermes = process.env.HERMES;

export const engineName = hermes
  ? `the phone's own engine, ${hermes}`
  : "Node's engine (no HERMES)";

/**
 * Options of the engine. It compiles only functions that are called, because an application uses
 * little of its script at once.
 */
const OPTIONS = ['-w', '-lazy', '-Xes6-block-scoping'];

/** The program that runs a script, with its arguments. */
export function engineCommand(script: string): [program: string, args: string[]] {
  return hermes
    ? [hermes, [...OPTIONS, script]]
    : [process.execPath, [fileURLToPath(new URL('runInNode.mjs', import.meta.url)), script]];
}
