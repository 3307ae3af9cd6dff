import { createContext } from 'react';

import { createObserverManager } from './createObserverManager';

/** For what stands in no observing container. It looks only when an element is laid out. */
export const windowManager = createObserverManager();

export const ObserverContext = createContext(windowManager);
