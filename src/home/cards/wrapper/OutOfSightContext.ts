import { createContext, use } from 'react';

/** True for a card that is drawn only to find out whether it draws anything. */
export const OutOfSightContext = createContext(false);

/**
 * Whether nobody sees the card that asks. It waits behind the "Updates" pill, and mustn't note or
 * report yet that it was shown.
 */
export const useIsOutOfSight = (): boolean => use(OutOfSightContext);
