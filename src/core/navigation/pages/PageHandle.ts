import type { NavigateArguments, PageName, ParamsArgument } from './PageParams';

/** Events of a page's focus. "will" and "did" come together, in this order. */
export type PageEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';

/** Lets a page navigate in its own stack. It's the same object as long as the page is mounted. */
export interface PageHandle {
  /** The name under which the page was opened. */
  readonly routeName: string;

  /** Whether the page is in front, with nothing over it. */
  isFocused: () => boolean;
  /**
   * Adds a listener. If that happens while the page mounts, it also gets the first focus and the
   * last blur.
   */
  addListener: (event: PageEvent, listener: () => void) => { remove: () => void };
  /**
   * Whether there's a page below this one, in its stack or in one around it. Other tabs don't
   * count. The search ends at the route named `stopRouteName`.
   */
  canGoBack: (stopRouteName?: string) => boolean;

  navigate: <Name extends PageName>(name: Name, ...rest: NavigateArguments<Name>) => void;
  /** Replaces this page with another one. */
  replace: <Name extends PageName>(name: Name, ...rest: ParamsArgument<Name>) => void;
  /** Closes this page. If it's closed already, this does nothing. */
  goBack: () => void;

  // The following functions count from this page, and keep the pages above it.
  /** Closes this page and those below it in one step, but never the first of the stack. */
  pop: (count?: number) => void;
  /** Returns to the first page of this page's stack. */
  popToTop: () => void;
  /**
   * Returns to a page below, with new parameters. If there is none, the new page replaces this one.
   */
  popTo: <Name extends PageName>(name: Name, ...rest: ParamsArgument<Name>) => void;
}
