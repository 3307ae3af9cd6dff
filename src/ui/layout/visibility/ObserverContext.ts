import { createContext } from 'react';

import { createObserverManager } from './createObserverManager';

/**
 * The observer for elements outside of all observed containers. It only checks them when they are
 * laid out.
 */
export const windowManager = createObserverManager();

export const ObserverContext = createContext(windowManager);
