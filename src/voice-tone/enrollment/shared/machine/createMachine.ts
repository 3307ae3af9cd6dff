import { applyChange, createMachine as runTable } from '#platform/machine';
import { describeError, type Logger } from '#platform/utilities';

/** A rule's result: the changed state, and the effects to run in this order. */
export interface Change<State, Effect extends string> {
  set?: Partial<State>;
  run?: readonly Effect[];
}

export type Rules<State, Event extends string, Effect extends string> = {
  [Name in Event]?: Change<State, Effect> | ((state: State) => Change<State, Effect>);
};

/** The rules by phase and event. An event without a rule changes nothing. */
export type Table<State extends { phase: string }, Event extends string, Effect extends string> = {
  [Phase in State['phase']]: Rules<State, Event, Effect>;
};

type Outcome<Event> = Event | void | Promise<Event | void>;

export interface MachineParts<
  State extends { phase: string },
  Event extends string,
  Effect extends string,
> {
  log: Logger;
  initial: State;
  table: Table<State, Event, Effect>;
  /** The timed events of a state, each after that many milliseconds. */
  timersOf: (state: State) => { [Name in Event]?: number };
  /** The effects. Each may answer the event that follows. */
  effects: { [Name in Effect]: (state: State) => Outcome<Event> };
}

/** Creates a machine from a page's table, whose events and effects are plain names. */
export function createMachine<
  State extends { phase: string },
  Event extends string,
  Effect extends string,
>({ log, initial, table, timersOf, effects }: MachineParts<State, Event, Effect>) {
  /** The number of the phase, which increases each time that one is entered. */
  interface Entered {
    entry: number;
  }
  const { states, dispatch } = runTable<State & Entered, Event, Effect>({
    initial: { ...initial, entry: 0 },
    advance(before, event) {
      const phase: State['phase'] = before.phase;
      const rule = table[phase][event];
      const { set, run } = (typeof rule === 'function' ? rule(before) : rule) ?? {};
      const { state, effects } = applyChange<State, Effect>(before, { set, effects: run });
      if (state === before && !set?.phase) return { state: before, effects };
      return { state: { ...state, entry: before.entry + (set?.phase ? 1 : 0) }, effects };
    },
    timersOf(state) {
      const wanted = timersOf(state);
      const timers = [];
      for (const event in wanted) timers.push({ name: event, ms: wanted[event] ?? 0, event });
      return timers;
    },
    perform: async (effect, state) => effects[effect](state),
    onFailure: (error, effect) =>
      log.error(`The step ${effect} has failed: ${describeError(error)}`),
    // Answers of an effect are ignored after its phase has ended.
    isLate: (then, now) => then.entry !== now.entry,
  });
  return { states, send: dispatch };
}
