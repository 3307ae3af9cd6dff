import { DeviceChangeEventConverter, getChannel } from '#connectivity/devices';
import { loadFeedCardsAgain } from '#home/feed';
import { FetchConsts, timeout } from '#platform/utilities';

import { LISTENER_NAME } from './cards';
import { shouldPrioritizeSleepInHomePage } from './treatments';

export const HomeFeedPinnedBiometricPriorityCache = {
  /** The devices decide whether sleep has a card or a row in the hub. */
  initialize(): void {
    getChannel(DeviceChangeEventConverter)
      .receive()
      .subscribe(() => loadFeedCardsAgain({ domain: LISTENER_NAME }));
  },

  /** Whether sleep's tiles come first, as far as it's known without waiting long for the service. */
  getIsHighPriority: () =>
    timeout(shouldPrioritizeSleepInHomePage(), FetchConsts.DEFAULT_TIMEOUT).catch(() => false),
};
