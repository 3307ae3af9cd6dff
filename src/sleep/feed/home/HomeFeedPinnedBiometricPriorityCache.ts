import { DeviceChangeEventConverter, getChannel } from '#connectivity/devices';
import { loadFeedCardsAgain } from '#home/feed';

import { LISTENER_NAME } from './cards';
import { shouldPrioritizeSleepInHomePage } from './treatments';

export const HomeFeedPinnedBiometricPriorityCache = {
  /** Whether sleep has a card or a row in the hub follows the devices. */
  initialize(): void {
    getChannel(DeviceChangeEventConverter)
      .receive()
      .subscribe(() => loadFeedCardsAgain({ domain: LISTENER_NAME }));
  },

  /** Whether sleep's tiles come first, as far as it's known without waiting for the service. */
  getIsHighPriority: shouldPrioritizeSleepInHomePage,
};
