import { Subject } from 'rxjs';

/** The handler tells here that the account's programmes, pools or kinds of access have changed. */
export const accessChanges = new Subject<void>();
