import { useSelector } from 'react-redux';

import type { RootDomainState } from './RootDomainState';

/** Reads from the store, and redraws the screen when what it read has changed. */
export const useStoreSelector = useSelector.withTypes<RootDomainState>();
