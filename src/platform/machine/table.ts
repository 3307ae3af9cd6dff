/** What happens, by its name, with what it carries. */
export type EventOf<Data, Type extends keyof Data = keyof Data> = {
  [Each in Type]: { type: Each } & Data[Each];
}[Type];

/** What an event comes to: what is set, and what is to be done, in this order. */
export interface Change<State, Effect> {
  set?: Partial<State>;
  effects?: readonly Effect[];
}

/** One phase of a table. `Facts` are what decides beside the state. */
export type Rules<Data, State, Outcome, Facts extends readonly unknown[] = []> = {
  [Type in keyof Data]?: (state: State, event: EventOf<Data, Type>, ...facts: Facts) => Outcome;
};

/** What the first of the rules says that knows the event: those of the phase, then those for all. */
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

/** The state after a change, and what is to be done. It's the same object if nothing is new in it. */
export function applyChange<State extends object, Effect>(
  before: State,
  { set = {}, effects = [] }: Change<State, Effect> = {},
): { state: State; effects: readonly Effect[] } {
  const isNew = Object.entries(set).some(([name, value]) => Reflect.get(before, name) !== value);
  return { state: isNew ? { ...before, ...set } : before, effects };
}

export const NOTHING: Change<never, never> = {};

/** What the rules of one table are written with. */
export function createWords<State, Effect>() {
  type Words = Change<State, Effect>;
  return {
    run: (...effects: Effect[]): Words => ({ effects }),
    /** One after the other. */
    all: (...changes: Words[]): Words => ({
      set: changes.reduce<Partial<State>>((set, change) => ({ ...set, ...change.set }), {}),
      effects: changes.flatMap((change) => change.effects ?? []),
    }),
  };
}
