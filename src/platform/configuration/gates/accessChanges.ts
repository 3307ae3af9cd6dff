import { Subject } from 'rxjs';

/**
 * Emits when the account's programs, pools or kinds of access have changed. The handler calls it.
 */
export const accessChanges = new Subject<void>();
