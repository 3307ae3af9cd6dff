// The preview is a page (index.html). What drives it from outside needs only its types.
export type { Simulator } from './simulator';
