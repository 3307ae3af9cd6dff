import { BehaviorSubject } from 'rxjs';

/** It runs on through all states that name it, and begins anew after one that doesn't. */
export interface Timer<Event> {
  name: string;
  ms: number;
  event: Event;
}

interface MachineParts<State, Event, Effect> {
  initial: State;
  /** Looks the event up in the table. */
  advance: (state: State, event: Event) => { state: State; effects: readonly Effect[] };
  timersOf?: (state: State) => readonly Timer<Event>[];
  /** Hears of each new state before all others. */
  onChange?: (before: State, state: State, event: Event) => void;
  /** Answers the event that follows, if one does. */
  perform: (effect: Effect, state: State, before: State) => Promise<Event | null | void>;
  /** Answers the event that follows from a step that has failed, if one does. */
  onFailure: (error: unknown, effect: Effect) => Event | void;
  /** What follows from an effect of the first state is nothing to the present one. */
  isLate?: (then: State, now: State) => boolean;
}

/** Runs a table: keeps its state and its timers, and has its effects carried out. */
export function createMachine<State, Event, Effect>({
  initial,
  advance,
  timersOf = () => [],
  onChange,
  perform,
  onFailure,
  isLate = () => false,
}: MachineParts<State, Event, Effect>) {
  const states = new BehaviorSubject(initial);
  const timers = new Map<string, ReturnType<typeof setTimeout>>();

  function keepRunning(wanted: readonly Timer<Event>[]) {
    for (const [name, timer] of timers) {
      if (wanted.some((each) => each.name === name)) continue;
      clearTimeout(timer);
      timers.delete(name);
    }
    for (const { name, ms, event } of wanted) {
      if (timers.has(name)) continue;
      timers.set(
        name,
        setTimeout(() => dispatch(event), ms),
      );
    }
  }

  function dispatch(event: Event): void {
    const before = states.value;
    const { state, effects } = advance(before, event);
    if (state !== before) {
      keepRunning(timersOf(state));
      onChange?.(before, state, event);
      states.next(state);
    }
    for (const effect of effects) {
      void perform(effect, state, before)
        .catch((error: unknown) => onFailure(error, effect))
        .then((next) => next && !isLate(state, states.value) && dispatch(next));
    }
  }

  return { states, dispatch };
}
