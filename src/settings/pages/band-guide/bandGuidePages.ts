import { loadWhenShown, type PageTable } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    /** The guide to a band. Any name but "qzv" means the band without a screen. */
    BandGuide: { deviceName?: string };
    OrvelBandQuickStartGuide: undefined;
    OrvelVistelQuickStartGuide: undefined;
  }
}

export const bandGuidePages = {
  BandGuide: { screen: loadWhenShown(() => import('./BandGuide')) },
  OrvelBandQuickStartGuide: { screen: loadWhenShown(() => import('./RosselBandGuide')) },
  OrvelVistelQuickStartGuide: { screen: loadWhenShown(() => import('./QZVBandGuide')) },
} satisfies PageTable;
