import { nativeModule } from '../nativeModule';
import type { PallikCookieManagerModule } from './pallikCookieManager';

/** On iOS the web view keeps the cookies itself. */
export type WebViewManagerModule = PallikCookieManagerModule;

export const NativeWebViewManager = nativeModule<WebViewManagerModule>('NativeWebViewManager');
