import { nativeModule } from '../nativeModule';
import type { PallikCookieManagerModule } from './pallikCookieManager';

/** Web cookies on iOS, where the web view itself stores them. */
export type WebViewManagerModule = PallikCookieManagerModule;

export const NativeWebViewManager = nativeModule<WebViewManagerModule>('NativeWebViewManager');
