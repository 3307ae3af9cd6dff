import type { NavigateArguments, PageName, ParamsArgument } from './PageParams';

/** "will" and "did" come together, in this order. */
export type PageEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';

/** A page's own hold on its navigator. It stays the same object as long as the page is mounted. */
export interface PageHandle {
  /** The name under which the page was opened. */
  readonly routeName: string;

  /** Whether the page is the one in front, with nothing over it. */
  isFocused: () => boolean;
  /** What subscribes while the page mounts hears its first focus and its last blur too. */
  addListener: (event: PageEvent, listener: () => void) => { remove: () => void };
  /**
   * Whether a page lies beneath this one, in its stack or one around it. Other tabs don't count.
   * The search ends at the route named `stopRouteName`.
   */
  canGoBack: (stopRouteName?: string) => boolean;

  navigate: <Name extends PageName>(name: Name, ...rest: NavigateArguments<Name>) => void;
  /** Shows another page in the place of this one. */
  replace: <Name extends PageName>(name: Name, ...rest: ParamsArgument<Name>) => void;
  /** Closes this page. Once it is closed, a second press does nothing. */
  goBack: () => void;

  // These count from this page, and leave what lies above it.
  /** Closes this page and those below it in one step, but never the first of the stack. */
  pop: (count?: number) => void;
  /** Returns to the first page of this page's stack. */
  popToTop: () => void;
  /** Returns to a page below, with new parameters. If none is there, it replaces this one. */
  popTo: <Name extends PageName>(name: Name, ...rest: ParamsArgument<Name>) => void;
}
