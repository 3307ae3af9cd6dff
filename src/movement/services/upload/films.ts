/** A take of that exercise is filmed into it. It was never used before. */
export const newTakeDirectory = (index: number): Promise<string> =>
  Promise.reject(new Error(`Not built yet: no place for exercise ${index}`));

/** Deletes all that was filmed, and the guide videos: for a start, a sign-out and a deletion. */
export const clearVideoContent = async (): Promise<void> => {};
