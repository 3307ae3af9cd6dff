import { BehaviorSubject } from 'rxjs';

/**
 * A timer of some states. It continues through all states that name it, and restarts after one that
 * doesn't.
 */
export interface Timer<Event> {
  name: string;
  ms: number;
  event: Event;
}

interface MachineParts<State, Event, Effect> {
  initial: State;
  /** Finds the event's rule in the table. */
  advance: (state: State, event: Event) => { state: State; effects: readonly Effect[] };
  timersOf?: (state: State) => readonly Timer<Event>[];
  /** Called for each new state, before all other listeners. */
  onChange?: (before: State, state: State, event: Event) => void;
  /** Runs an effect. Answers the event that follows, if any. */
  perform: (effect: Effect, state: State, before: State) => Promise<Event | null | void>;
  /** Called when an effect has failed. Answers the event that follows, if any. */
  onFailure: (error: unknown, effect: Effect) => Event | void;
  /** Whether an effect's result comes too late. `then` is the state in which the effect began. */
  isLate?: (then: State, now: State) => boolean;
}

/** Runs a table: it stores the state, runs the timers, and starts the effects. */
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
