import { createContext } from 'react';

/**
 * Whether the page around a component is in front. Navigation provides this for each page. Outside
 * of pages, components count as visible.
 */
export const PageFocusContext = createContext(true);
