import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface LinksModule {
  /** Opens the address in the application that handles it. Rejects when the phone has none. */
  openURL(url: string): Promise<void>;
  canOpenURL(url: string): Promise<boolean>;
  /** The link that started the application, or on Android its present activity, if one did. */
  getInitialURL(): Promise<string | null>;
}

export interface LinksEvents {
  url: { url: string };
}

export const NativeLinks = nativeModule<LinksModule>('Links');

/** A link that arrives while the application is running. Anybody may have written it. */
export const onIncomingLink = nativeEvent<LinksEvents['url']>(
  'Links',
  'url',
  v.object({ url: v.string() }),
);
