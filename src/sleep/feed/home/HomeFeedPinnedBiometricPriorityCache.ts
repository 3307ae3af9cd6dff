import { DeviceChangeEventConverter, getChannel } from '#connectivity/devices';
import { loadFeedCardsAgain } from '#home/feed';

import { LISTENER_NAME } from './cards';
import { shouldPrioritizeSleepInHomePage } from './treatments';

let isHighPriority: boolean | undefined;

/** Whether sleep's tiles come first. */
export const HomeFeedPinnedBiometricPriorityCache = {
  initialize(): void {
    getChannel(DeviceChangeEventConverter)
      .receive()
      .subscribe(() => {
        isHighPriority = undefined;
        // Whether sleep has a card or a row in the hub follows the devices too.
        loadFeedCardsAgain({ domain: LISTENER_NAME });
      });
  },

  async getIsHighPriority(): Promise<boolean> {
    isHighPriority = await shouldPrioritizeSleepInHomePage();
    return isHighPriority;
  },

  /** Undefined while it isn't known. */
  getCachedIsHighPriority: (): boolean | undefined => isHighPriority,
};
