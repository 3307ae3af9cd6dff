import { createContext } from 'react';

/**
 * Whether the page around a component is the one in front. Navigation, which lies above this room,
 * provides it for each page. Outside a page, what is drawn counts as shown.
 */
export const PageFocusContext = createContext(true);
