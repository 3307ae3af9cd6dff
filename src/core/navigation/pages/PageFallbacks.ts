import { createContext, type ComponentType } from 'react';

export interface PageErrorViewProps {
  error: Error;
  /** Mounts the page anew, and loads it again if that was what failed. */
  retry: () => void;
}

/** What stands in a page's place. Both are drawn inside the page, so they have its handle. */
export interface PageFallbacks {
  /** While the page's code loads. */
  LoadingView?: ComponentType;
  /** When it can't be loaded or drawn. Without one, the error is passed on. */
  ErrorView?: ComponentType<PageErrorViewProps>;
}

/** The root component provides these, since they are drawn with the kit, which lies above. */
export const PageFallbacksContext = createContext<PageFallbacks>({});
