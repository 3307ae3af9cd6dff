import { applyChange, createMachine as runTable } from '#platform/machine';
import { describeError, type Logger } from '#platform/utilities';

/** What a rule says: what changes, and what is to be done, in this order. */
export interface Change<State, Effect extends string> {
  set?: Partial<State>;
  run?: readonly Effect[];
}

export type Rules<State, Event extends string, Effect extends string> = {
  [Name in Event]?: Change<State, Effect> | ((state: State) => Change<State, Effect>);
};

/** What happens in each phase at which event. An event without a rule changes nothing. */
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
  /** The events that time brings in a state, each after so many milliseconds. */
  timersOf: (state: State) => { [Name in Event]?: number };
  /** Each answers the event that follows, if one does. */
  effects: { [Name in Effect]: (state: State) => Outcome<Event> };
}

/** For a page's table, whose events and effects are mere words. */
export function createMachine<
  State extends { phase: string },
  Event extends string,
  Effect extends string,
>({ log, initial, table, timersOf, effects }: MachineParts<State, Event, Effect>) {
  /** Grows with each phase that is entered. */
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
    // What is answered after its phase has ended counts for nothing.
    isLate: (then, now) => then.entry !== now.entry,
  });
  return { states, send: dispatch };
}
