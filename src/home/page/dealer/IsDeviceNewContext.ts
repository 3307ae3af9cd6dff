import { createContext } from 'react';

/**
 * Whether the feed is that of a new band: lessons and first-use cards are dealt, and earlier deals
 * are neither read nor stored.
 */
export const IsDeviceNewContext = createContext(false);
