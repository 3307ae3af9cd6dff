/** A step's empty result: it changes nothing of the capture's state. */
export const noStatusUpdate = undefined;

type StepResult<Result> = Promise<Result | typeof noStatusUpdate>;

/** Runs the action only on the first pass after a change of status. */
export async function singleExecute<State extends { status: string }, Result>(
  state: State,
  previousStatus: string,
  action: (state: State) => Result | Promise<Result>,
): StepResult<Result> {
  return state.status === previousStatus ? noStatusUpdate : action(state);
}

/** Runs the action if there is a value, and clears the value once the action has succeeded. */
export async function conditionalExecute<Value, Result>(
  value: Value | null | undefined,
  clear: ((nothing: undefined) => void) | undefined,
  action: (value: Value) => Result | Promise<Result>,
): StepResult<Result> {
  if (value === undefined || value === null) return noStatusUpdate;
  const result = await action(value);
  clear?.(undefined);
  return result;
}

/** Runs the second action only if the first has no result. */
export async function chainExecute<Result>(
  first: () => StepResult<Result>,
  second: () => StepResult<Result>,
): StepResult<Result> {
  return (await first()) ?? second();
}
