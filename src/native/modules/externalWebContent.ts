import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

const MODULE_NAME = 'ExternalWebContentNativeModule';

export interface ExternalWebContentModule {
  /** Opens the address in a browser that lies over the application. */
  launchUrlWithInAppBrowser(url: string): void;
}

export interface ExternalWebContentEvents {
  ExternalWebContentInAppBrowserClosed: unknown;
}

export const ExternalWebContent = nativeModule<ExternalWebContentModule>(MODULE_NAME);

export const onInAppBrowserClosed = nativeEvent(
  MODULE_NAME,
  'ExternalWebContentInAppBrowserClosed',
  v.unknown(),
);
