import { nativeModule } from '../nativeModule';
import type { PallikCookieManagerModule } from './pallikCookieManager';

/**
 * Web cookies on iOS, in `WKWebsiteDataStore.default()`, which all web views use. None of them has
 * the library's `sharedCookiesEnabled`: that keeps copies, which would bring an earlier band's
 * serial number back, even after a sign-out.
 */
export type WebViewManagerModule = PallikCookieManagerModule;

export const NativeWebViewManager = nativeModule<WebViewManagerModule>('NativeWebViewManager');
