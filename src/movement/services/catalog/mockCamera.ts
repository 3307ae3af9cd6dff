import type { Exercise } from '#movement/shared';

/** For testers: the camera sees the guide videos in place of the room. Known after a start. */
export const isMockCamera = (): boolean => false;

export const storeMockCameraTreatment = async (): Promise<void> => {};

/** A phone that has no camera and can't be tilted. */
export const isSimulator = (): boolean => false;

/** The person stands sideways, so a part of the body is hidden. */
export const isSideExercise = ({ subtype }: Exercise): boolean => subtype === 'Side';
