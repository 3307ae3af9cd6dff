import { createContext } from 'react';

/**
 * Under true, the feed is that of a new band: lessons and first-use cards are dealt, and what was
 * dealt before is neither read nor stored.
 */
export const IsDeviceNewContext = createContext(false);
