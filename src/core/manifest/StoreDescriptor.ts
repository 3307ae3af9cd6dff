export type DomainAction = {
  /** In upper case, with the domain's prefix: "SET_ULVET_EXAMPLE_ATTRIBUTE_A". */
  type: string;
  payload?: unknown;
  /** True on an action that reports a failure. */
  error?: boolean;
};

/** How a domain keeps its slice of the application store. */
export interface StoreDescriptor<Slice = unknown> {
  /** The field of the root state under which the registry places the slice. */
  domainFieldName: string;
  /** Sees only the actions that `shouldHandleAction` accepts, and no slice before the first. */
  reducer(slice: Slice | undefined, action: DomainAction): Slice;
  shouldHandleAction: (action: DomainAction) => boolean;
  actionCreators: object;
}
