import type { DomainAction, StoreDescriptor } from '#core/manifest';

/** Any of the actions that these creators build. */
export type ActionOf<Creators extends Record<string, (...args: never[]) => DomainAction>> =
  ReturnType<Creators[keyof Creators]>;

/** A pure function for each type of action. The table doesn't compile if one is missing. */
export type ActionHandlers<Slice, Action extends DomainAction> = {
  [Type in Action['type']]: (slice: Slice, action: Extract<Action, { type: Type }>) => Slice;
};

/** Creates a slice's reducer and its `shouldHandleAction` from the same table. */
export function createSliceReducer<Slice, Action extends DomainAction>(
  initialSlice: Slice,
  handlers: ActionHandlers<Slice, Action>,
): Pick<StoreDescriptor<Slice>, 'reducer' | 'shouldHandleAction'> {
  function shouldHandleAction(action: DomainAction): action is Action {
    return Object.hasOwn(handlers, action.type);
  }

  function reducer(slice = initialSlice, action: DomainAction): Slice {
    if (!shouldHandleAction(action)) return slice;
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- It was found by this action's type.
    const handler = handlers[action.type as Action['type']] as (s: Slice, a: Action) => Slice;
    return handler(slice, action);
  }

  return { reducer, shouldHandleAction };
}
