import * as v from 'valibot';

import { nativeEvent, type NativeEventSource } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/** Named JSON documents, which the phone keeps in sync with the configuration service. */
export interface RemoteConfigurationModule {
  /** The document's JSON text. */
  get(documentName: string): Promise<string>;
  /** Emits the document at once, and again at every later change. */
  emitChanges(documentName: string): void;
  getRemoteConfigurationAppId(): Promise<string>;
  /** Counts from the next start, and stays until it is set again. */
  setRemoteConfigurationAppId(appId: string): Promise<void>;
}

/** Each event bears the name of its document. */
export type RemoteConfigurationEvents = Record<string, { config: string }>;

export const NativeRemoteConfiguration =
  nativeModule<RemoteConfigurationModule>('RemoteConfiguration');

export const onRemoteDocument = (documentName: string): NativeEventSource<{ config: string }> =>
  nativeEvent('RemoteConfiguration', documentName, v.object({ config: v.string() }));
