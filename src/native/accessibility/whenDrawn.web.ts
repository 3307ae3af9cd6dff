/** A browser has a new element at once. */
export const whenDrawn = (work: () => void): void => work();
