import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface ExternalWebContentModule {
  /** Opens the address in a browser above the application. */
  launchUrlWithInAppBrowser(url: string): void;
}

export interface ExternalWebContentEvents {
  ExternalWebContentInAppBrowserClosed: unknown;
}

export const ExternalWebContent = nativeModule<ExternalWebContentModule>(
  'ExternalWebContentNativeModule',
);

export const onInAppBrowserClosed = nativeEvent(
  'ExternalWebContentNativeModule',
  'ExternalWebContentInAppBrowserClosed',
  v.unknown(),
);
