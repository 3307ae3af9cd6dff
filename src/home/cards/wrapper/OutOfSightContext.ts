import { createContext, use } from 'react';

/** Whether a card is only drawn to find out if it draws anything. */
export const OutOfSightContext = createContext(false);

/**
 * Whether nobody sees the card that asks. It waits behind the "Updates" pill, and mustn't note or
 * report yet that it was shown.
 */
export const useIsOutOfSight = (): boolean => use(OutOfSightContext);
