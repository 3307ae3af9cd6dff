import type { Exercise } from '#movement/shared';

/** Keeps the films of an assessment on the phone while it runs. */
export const braskVideoManager = {
  /** In the background. Never rejects; a load that is under way ends. */
  loadExercises: async (
    _exercises: readonly Exercise[],
    _skipsInstructions: boolean,
  ): Promise<void> => {},
  /** The file's path, or null if it isn't on the phone. */
  getUriWithoutAbort: (_url: string): string | null => null,
  /** The file's path. If it isn't on the phone, the address itself, and all loading ends. */
  getUri: (url: string): string => url,
  abortWork: (): void => {},
};

/** Deletes all of them, when no assessment runs. */
export const clearVideos = async (): Promise<void> => {};
