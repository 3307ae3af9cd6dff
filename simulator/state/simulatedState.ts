/** What one simulated module or service remembers. The value is replaced, never changed. */
export interface SimulatedState<Value> {
  get(): Value;
  set(value: Value): void;
  update(change: (value: Value) => Value): void;
}

type Shelf = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

const KEY_PREFIX = 'simulator:';

interface Piece {
  save(): void;
  /** The value that was last set, or undefined since the phone was new. */
  lastSet(): unknown;
  reset(): void;
}

const pieces = new Map<string, Piece>();
const listeners = new Set<() => void>();
let shelf: Shelf | undefined;

function announceChange() {
  for (const listener of listeners) listener();
}

/**
 * Saves a value in the browser's storage. Weeks of a band's records are too large for it, and then
 * last only until the next reload.
 */
function shelve(key: string, value: unknown) {
  try {
    shelf?.setItem(key, JSON.stringify(value));
  } catch (error) {
    console.warn(`"${key}" won't survive a reload: ${String(error)}`);
  }
}

/**
 * Declares a piece of the simulator's memory. One reset clears all pieces, and the preview's panel
 * redraws on any change. A piece survives a reload of the preview, so it must be plain JSON,
 * unless it is `fleeting`.
 */
export function simulatedState<Value>(
  name: string,
  createInitial: () => Value,
  { fleeting = false } = {},
): SimulatedState<Value> {
  if (pieces.has(name)) throw new Error(`The simulator has a state "${name}" already.`);

  const key = KEY_PREFIX + name;
  let held: { value: Value } | undefined;
  let lastSet: Value | undefined;
  let isSaved = true;

  function restore(): Value {
    const saved = fleeting ? null : shelf?.getItem(key);
    try {
      return saved ? JSON.parse(saved) : createInitial();
    } catch {
      return createInitial();
    }
  }

  function get() {
    held ??= { value: restore() };
    return held.value;
  }

  function set(value: Value) {
    held = { value };
    lastSet = value;
    isSaved = fleeting;
    announceChange();
  }

  pieces.set(name, {
    lastSet: () => lastSet,
    save() {
      if (!isSaved) shelve(key, lastSet);
      isSaved = true;
    },
    reset() {
      held = undefined;
      lastSet = undefined;
      isSaved = true;
      shelf?.removeItem(key);
    },
  });

  return { get, set, update: (change) => set(change(get())) };
}

/** Saves the state, so that it outlasts this page. Call it before any of it is read. */
export function keepStateIn(storage: Shelf): void {
  shelf = storage;
}

/**
 * Saves all pieces. Call it when the page is left: saving each change would slow the phone down.
 */
export function saveSimulatedState(): void {
  for (const piece of pieces.values()) piece.save();
}

/** Resets the simulator to a new phone and new services. */
export function resetSimulatedState(): void {
  for (const piece of pieces.values()) piece.reset();
  announceChange();
}

/** All pieces that have changed since the phone was new, by their names. */
export function readSimulatedState(): ReadonlyMap<string, unknown> {
  return new Map([...pieces].map(([name, piece]) => [name, piece.lastSet()]));
}

export function subscribeToSimulatedState(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
