export { NativeWebView } from './NativeWebView';
export type { NativeWebViewHandle } from './NativeWebViewProps';
