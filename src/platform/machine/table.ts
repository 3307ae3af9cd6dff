/** An event with its name and its data. */
export type EventOf<Data, Type extends keyof Data = keyof Data> = {
  [Each in Type]: { type: Each } & Data[Each];
}[Type];

/** A rule's result: the fields to set, and the effects to run in this order. */
export interface Change<State, Effect> {
  set?: Partial<State>;
  effects?: readonly Effect[];
}

/** The rules of one phase. `Facts` are further arguments that they depend on. */
export type Rules<Data, State, Outcome, Facts extends readonly unknown[] = []> = {
  [Type in keyof Data]?: (state: State, event: EventOf<Data, Type>, ...facts: Facts) => Outcome;
};

/**
 * The result of the first rule for the event: the phase's own rules come first, then those for all
 * phases.
 */
export function findChange<
  Data,
  Type extends keyof Data,
  State,
  Outcome,
  Facts extends readonly unknown[],
>(
  rules: readonly Rules<Data, State, Outcome, Facts>[],
  state: State,
  event: EventOf<Data, Type>,
  ...facts: Facts
): Outcome | undefined {
  for (const each of rules) {
    const rule = each[event.type];
    if (rule) return rule(state, event, ...facts);
  }
  return undefined;
}

/**
 * The state after a change, with the effects to run. If nothing has changed, it's the same object.
 */
export function applyChange<State extends object, Effect>(
  before: State,
  { set = {}, effects = [] }: Change<State, Effect> = {},
): { state: State; effects: readonly Effect[] } {
  const isNew = Object.entries(set).some(([name, value]) => Reflect.get(before, name) !== value);
  return { state: isNew ? { ...before, ...set } : before, effects };
}

export const NOTHING: Change<never, never> = {};

/** Creates the helpers with which a table's rules are written. */
export function createWords<State, Effect>() {
  type Words = Change<State, Effect>;
  return {
    run: (...effects: Effect[]): Words => ({ effects }),
    /** Combines several changes, one after the other. */
    all: (...changes: Words[]): Words => ({
      set: changes.reduce<Partial<State>>((set, change) => ({ ...set, ...change.set }), {}),
      effects: changes.flatMap((change) => change.effects ?? []),
    }),
  };
}
