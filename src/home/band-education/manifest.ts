import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { lazyListener } from '#home/contract';

declare module '#core/navigation' {
  interface PageParams {
    OrvelVistelTipsAndTricks: undefined;
    AccessoryCardsDebugPage: undefined;
  }
}

const options = { headerShown: false };
const tipsAndTricks = { screen: loadWhenShown(() => import('./tips/TipsAndTricksPage')), options };

export const accessoryFeedCardsManifest = {
  name: 'AccessoryFeedCards',
  pages: { OrvelVistelTipsAndTricks: tipsAndTricks },
  debugPages: {
    AccessoryFeedCardDebugPage: {
      screen: loadWhenShown(() => import('./developer/AccessoryFeedCardDebugPage')),
      options,
    },
    AccessoryCardsDebugPage: {
      screen: loadWhenShown(() => import('./developer/AccessoryCardsDebugPage')),
      options,
    },
    TipsAndTricksPage: tipsAndTricks,
  },
  homePageUpdateListener: lazyListener('AccessoryFeedCards', () => import('./feed/home/listener')),
} satisfies DomainManifest;
