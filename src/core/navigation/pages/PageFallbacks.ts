import { createContext, type ComponentType } from 'react';

export interface PageErrorViewProps {
  error: Error;
  /** Mounts the page again. If it couldn't be loaded, it's loaded again. */
  retry: () => void;
}

/** What shows instead of a page. Both are drawn inside the page, so they can use its handle. */
export interface PageFallbacks {
  /** Shows while the page's code loads. */
  LoadingView?: ComponentType;
  /** Shows when the page can't be loaded or drawn. Without it, the error is passed on. */
  ErrorView?: ComponentType<PageErrorViewProps>;
}

/**
 * The fallbacks, which the root component provides. They are drawn with the kit, which can't be
 * imported here.
 */
export const PageFallbacksContext = createContext<PageFallbacks>({});
