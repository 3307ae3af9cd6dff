import { nativeModule } from '../nativeModule';

/** How far status bar, notch and home bar reach into the window, in points. */
export interface SafeAreaInsets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** For code that draws nothing. A component takes `useSafeAreaInsets`, which follows changes. */
export interface SafeAreaModule {
  /** As they were when the application started. */
  getInsets(): Promise<SafeAreaInsets>;
}

export const SafeArea = nativeModule<SafeAreaModule>('SafeArea');
