import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface NativeWebViewHandle {
  goBack(): void;
  reload(): void;
}

export interface WebViewNavigation {
  url: string;
  title: string;
  canGoBack: boolean;
  loading: boolean;
}

export interface WebViewError {
  description: string;
  /** The status, if the host has answered. */
  statusCode?: number;
}

/** A web view. It shows neither a spinner nor an error, so the caller has to draw them above it. */
export interface NativeWebViewProps {
  ref?: Ref<NativeWebViewHandle>;
  source: { uri: string };
  /**
   * Whether an address may load. It's called for the first one, and for links, forms and redirects.
   * If a link is refused, nothing happens, and if the first address is refused, that's an error.
   * Without this, all of them may load.
   */
  mayLoad?: (url: string) => boolean;
  /** Whether a swipe from the edge goes back through links on iOS, which has no back button. */
  allowsBackForwardNavigationGestures?: boolean;
  /** Called when a page starts to load, and when it has loaded. */
  onNavigationStateChange?: (navigation: WebViewNavigation) => void;
  onLoadStart?: () => void;
  /** Called when a page has loaded, but not if it failed. */
  onLoad?: () => void;
  /** Called when there was no answer, or one with a status from 400 on. */
  onError?: (error: WebViewError) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

export const REFUSED: WebViewError = { description: 'This address may not be loaded.' };
