import { createContext } from 'react';

/** Under true, lessons and first-use cards are dealt however long ago the band was set up. */
export const IsDeviceNewContext = createContext(false);
