import { createContext, use, useMemo, useState, type PropsWithChildren } from 'react';

interface SharedStates {
  states: ReadonlyMap<string, unknown>;
  setStateForKey(key: string, state: unknown): void;
}

const SharedSlotStateContext = createContext<SharedStates | undefined>(undefined);

/**
 * Lets the widgets of a slot share values, for example between a sheet and the rows that open it.
 */
export function SharedSlotStateContextProvider({ children }: PropsWithChildren) {
  const [states, setStates] = useState<SharedStates['states']>(new Map());
  const shared = useMemo(
    (): SharedStates => ({
      states,
      setStateForKey: (key, state) => setStates((others) => new Map(others).set(key, state)),
    }),
    [states],
  );

  return <SharedSlotStateContext value={shared}>{children}</SharedSlotStateContext>;
}

/**
 * A state that the slot's widgets share. This only calls `use`, so the number of states may change
 * from one drawing to the next.
 */
export function useSharedSlotState(key: string, initialValue: unknown) {
  const shared = use(SharedSlotStateContext);
  if (!shared) throw new Error('Only a widget in a slot can have a shared state.');

  return {
    state: shared.states.has(key) ? shared.states.get(key) : initialValue,
    setState: (state: unknown) => shared.setStateForKey(key, state),
  };
}
