import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

/**
 * An override that a developer page sets and the real pages read. It lasts until the application
 * ends.
 */
export class DebugStaticStateControl<Value> extends BehaviorSubject<Value> {}

/** The control's value, and a setter that redraws every screen that reads it. */
export const useDebugState = useBehaviorSubject;
