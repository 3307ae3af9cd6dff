/*
 * Hands the store from `getStore`, asked for on each render, to its children.
 */
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { getStore } from './store';

export function RivuzeStoreProvider({ children }: PropsWithChildren) {
  return <Provider store={getStore()}>{children}</Provider>;
}
