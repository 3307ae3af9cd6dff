import { createContext, type PropsWithChildren } from 'react';

import type { LivePageName } from '#core/navigation';

interface LivePages {
  /** The page that the live tab opens first, if it is enabled. */
  defaultLivePage?: LivePageName;
}

const NO_PREFERENCE: LivePages = {};

export const RivuzeLivePagesContext = createContext(NO_PREFERENCE);

export function RivuzeLivePagesProvider({ children }: PropsWithChildren) {
  return <RivuzeLivePagesContext value={NO_PREFERENCE}>{children}</RivuzeLivePagesContext>;
}
