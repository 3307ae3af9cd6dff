/**
 * The parameters of each page by its name. `undefined` means that it has none. Navigation doesn't
 * know the domains: each adds its pages beside its manifest, with `declare module
 * '#core/navigation'`.
 *
 * Parameters stay in the navigation state, so they must not contain secrets.
 */
export interface PageParams {
  Feed: undefined;
  Hub: undefined;
  Lab: undefined;
  Live: undefined;
  Settings: undefined;
  FeedPageRoute: undefined;
  HubPageRoute: undefined;
  FloatingActionModal: undefined;
}

export type PageName = keyof PageParams;

/** The parameters after a page's name in a call. They are optional if the page requires none. */
export type ParamsArgument<Name extends PageName> = undefined extends PageParams[Name]
  ? [params?: PageParams[Name]]
  : {} extends PageParams[Name]
    ? [params?: PageParams[Name]]
    : [params: PageParams[Name]];

export interface NavigateOptions {
  /** Whether to remove the pages below the new one, so that going back doesn't return to them. */
  shouldClearBackstack?: boolean;
}

export type NavigateArguments<Name extends PageName> =
  [] extends ParamsArgument<Name>
    ? [params?: PageParams[Name], options?: NavigateOptions]
    : [params: PageParams[Name], options?: NavigateOptions];
