import { BehaviorSubject } from 'rxjs';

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

export function createMachine<
  State extends { phase: string },
  Event extends string,
  Effect extends string,
>({ log, initial, table, timersOf, effects }: MachineParts<State, Event, Effect>) {
  const states = new BehaviorSubject(initial);
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  /** Grows with each phase that is entered. */
  let entries = 0;

  /** A timer goes on through all states that want it, and begins anew after one that doesn't. */
  function keepRunning(wanted: { [Name in Event]?: number }) {
    for (const [name, timer] of timers) {
      if (name in wanted) continue;
      clearTimeout(timer);
      timers.delete(name);
    }
    for (const name in wanted) {
      if (timers.has(name)) continue;
      const timer = setTimeout(() => send(name), wanted[name]);
      timers.set(name, timer);
    }
  }

  /** What is answered after its phase has ended counts for nothing. */
  async function perform(effect: Effect, state: State, entry: number) {
    try {
      const event = await effects[effect](state);
      if (event && entry === entries) send(event);
    } catch (error) {
      log.error(`The step ${effect} has failed: ${describeError(error)}`);
    }
  }

  function send(event: Event): void {
    const before = states.value;
    const phase: State['phase'] = before.phase;
    const rule = table[phase][event];
    if (!rule) return;

    const { set, run = [] } = typeof rule === 'function' ? rule(before) : rule;
    const state = set ? { ...before, ...set } : before;
    if (set?.phase) entries += 1;
    const entry = entries;
    if (set) {
      keepRunning(timersOf(state));
      states.next(state);
    }
    for (const effect of run) void perform(effect, state, entry);
  }

  return { states, send };
}
