/** Ends a script that can't go on, in plain words and without a stack trace. */
export function exitWith(problem: string): never {
  console.error(problem);
  process.exit(1);
}
