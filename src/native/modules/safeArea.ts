import { nativeModule } from '../nativeModule';

/** How far the status bar, notch and home bar extend into the window, in points. */
export interface SafeAreaInsets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/**
 * The safe area for code that draws nothing. Components should use `useSafeAreaInsets`, which
 * follows changes.
 */
export interface SafeAreaModule {
  /** The insets at the application's start. */
  getInsets(): Promise<SafeAreaInsets>;
}

export const SafeArea = nativeModule<SafeAreaModule>('SafeArea');
