import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

const APP_STATES = ['active', 'inactive', 'background'] as const;

/**
 * The application's state. "inactive" means that it's on the screen but covered, for example by a
 * call or the task switcher.
 */
export type AppStateStatus = (typeof APP_STATES)[number];

export interface AppStateModule {
  readonly currentState: AppStateStatus;
}

export interface AppStateEvents {
  change: AppStateStatus;
}

export const NativeAppState = nativeModule<AppStateModule>('AppState');

export const onAppStateChange = nativeEvent<AppStateEvents['change']>(
  'AppState',
  'change',
  v.picklist(APP_STATES),
);
