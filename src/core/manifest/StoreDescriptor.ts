export type DomainAction = {
  /** The action's type in upper case, with the domain's prefix: "SET_ULVET_EXAMPLE_ATTRIBUTE_A". */
  type: string;
  payload?: unknown;
  /** Whether the action reports a failure. */
  error?: boolean;
};

/** How a domain keeps its slice of the application store. */
export interface StoreDescriptor<Slice = unknown> {
  /** The field of the root state under which the registry places the slice. */
  domainFieldName: string;
  /**
   * Returns the slice after an action. It only gets actions that `shouldHandleAction` accepts. The
   * slice is undefined before the first.
   */
  reducer(slice: Slice | undefined, action: DomainAction): Slice;
  shouldHandleAction: (action: DomainAction) => boolean;
  actionCreators: object;
}
