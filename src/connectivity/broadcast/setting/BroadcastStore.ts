import type { BehaviorSubject } from 'rxjs';

import type { BroadcastState } from './BleBroadcastSettingContext';

export type BroadcastStore = BehaviorSubject<BroadcastState>;

export function change(store: BroadcastStore, fields: Partial<BroadcastState>): void {
  store.next({ ...store.value, ...fields });
}
