import { nativeModule } from '../nativeModule';
import { isIOS } from './platform';

/** The launch screen of iOS, which covers the application until it's hidden. */
export interface SplashScreenModule {
  hide(): Promise<void>;
}

const SplashScreenNativeModule = nativeModule<SplashScreenModule>('SplashScreenNativeModule');

export const SplashScreen = {
  /** Hides the launch screen on iOS. Android's disappears by itself. */
  async hide(): Promise<void> {
    if (isIOS()) await SplashScreenNativeModule.hide();
  },
};
