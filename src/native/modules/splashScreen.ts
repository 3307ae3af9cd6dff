import { nativeModule } from '../nativeModule';
import { isIOS } from './platform';

/** The launch screen of iOS, which lies over the application until it is hidden. */
export interface SplashScreenModule {
  hide(): Promise<void>;
}

const SplashScreenNativeModule = nativeModule<SplashScreenModule>('SplashScreenNativeModule');

export const SplashScreen = {
  /** Uncovers the application on iOS. Android's launch screen goes by itself. */
  async hide(): Promise<void> {
    if (isIOS()) await SplashScreenNativeModule.hide();
  },
};
