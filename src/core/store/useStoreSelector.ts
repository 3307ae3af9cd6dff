import { useSelector } from 'react-redux';

import type { RootDomainState } from './RootDomainState';

/** Selects a value from the store, and redraws the screen when it changes. */
export const useStoreSelector = useSelector.withTypes<RootDomainState>();
