import * as v from 'valibot';

import { nativeEvent, type NativeEventSource } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/** JSON documents with names. The phone keeps them up to date with the configuration service. */
export interface RemoteConfigurationModule {
  /** The document's JSON text. Rejects if there is no such document. */
  get(documentName: string): Promise<string>;
  /** Sends the document as an event, now and at every later change. Until there is one, none comes. */
  emitChanges(documentName: string): void;
  getRemoteConfigurationAppId(): Promise<string>;
  /** Sets the id. It's used from the next start on, and stays until it's changed. */
  setRemoteConfigurationAppId(appId: string): Promise<void>;
}

/** The events. Each has the name of its document. */
export type RemoteConfigurationEvents = Record<string, { config: string }>;

export const NativeRemoteConfiguration =
  nativeModule<RemoteConfigurationModule>('RemoteConfiguration');

export const onRemoteDocument = (documentName: string): NativeEventSource<{ config: string }> =>
  nativeEvent('RemoteConfiguration', documentName, v.object({ config: v.string() }));
