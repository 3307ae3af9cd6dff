export { NativeWebView } from './NativeWebView';
export type {
  NativeWebViewHandle,
  NativeWebViewProps,
  WebViewError,
  WebViewNavigation,
} from './NativeWebViewProps';
