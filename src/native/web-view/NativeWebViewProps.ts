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
  /** If the host answered at all. */
  statusCode?: number;
}

/** The view draws neither a spinner nor an error: its caller lays them over it. */
export interface NativeWebViewProps {
  ref?: Ref<NativeWebViewHandle>;
  source: { uri: string };
  /**
   * Asked about every address: the first one, links, forms and redirects. A refused link does
   * nothing, and a refused first address is an error. Without it, all may load.
   */
  mayLoad?: (url: string) => boolean;
  /** When a page begins to load, and when it has. */
  onNavigationStateChange?: (navigation: WebViewNavigation) => void;
  onLoadStart?: () => void;
  /** Not for a page that failed. */
  onLoad?: () => void;
  /** No answer, or one with a status from 400 on. */
  onError?: (error: WebViewError) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

export const REFUSED: WebViewError = { description: 'This address may not be loaded.' };
