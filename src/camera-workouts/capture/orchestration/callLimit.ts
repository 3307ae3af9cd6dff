import { ONE_SECOND_MS } from '#platform/utilities';

/** For each call of the camera and the models: the next exercise waits for its answer. */
export const CALL_LIMIT_MS = 5 * ONE_SECOND_MS;
