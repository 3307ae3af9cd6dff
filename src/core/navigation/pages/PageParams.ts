/**
 * The parameters of each page by its name, `undefined` meaning none. Navigation knows no domain:
 * each merges its pages in, beside its manifest, with `declare module '#core/navigation'`.
 *
 * Parameters stay in the navigation state, so no secret is among them.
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

/** What follows a page's name in a call. It may be left out where the page requires nothing. */
export type ParamsArgument<Name extends PageName> = undefined extends PageParams[Name]
  ? [params?: PageParams[Name]]
  : {} extends PageParams[Name]
    ? [params?: PageParams[Name]]
    : [params: PageParams[Name]];

export interface NavigateOptions {
  /** Drops the pages below the new one, so that going back doesn't return to them. */
  shouldClearBackstack?: boolean;
}

export type NavigateArguments<Name extends PageName> =
  [] extends ParamsArgument<Name>
    ? [params?: PageParams[Name], options?: NavigateOptions]
    : [params: PageParams[Name], options?: NavigateOptions];
