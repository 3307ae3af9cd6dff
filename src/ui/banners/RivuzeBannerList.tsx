import { useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';

import { bannerApi } from './bannerApi';
import { BannerPanel } from './BannerPanel';

interface RivuzeBannerListProps {
  /** A list stays with the slot that it was first drawn with. */
  bannerSlot: string;
  /** Channels that it doesn't name come last. */
  channelRenderOrder?: readonly string[];
}

function setBannerChannelRenderPriority(channels: string[], priority: readonly string[]) {
  return [...new Set([...priority, ...channels])];
}

function watchSlot(slot: string) {
  let snapshot = bannerApi.getBannersBySlot(slot);

  function subscribe(redraw: () => void) {
    // The page may have posted one since the list was drawn.
    snapshot = bannerApi.getBannersBySlot(slot);
    return bannerApi.registerChangeListener((next) => {
      snapshot = next;
      redraw();
    }, slot);
  }

  return { slot, subscribe, getSnapshot: () => snapshot };
}

/** Shows what is posted to a slot through `bannerApi`. */
export function RivuzeBannerList({ bannerSlot, channelRenderOrder = [] }: RivuzeBannerListProps) {
  const [{ slot, subscribe, getSnapshot }] = useState(() => watchSlot(bannerSlot));
  const { bannerSlotChannels } = useSyncExternalStore(subscribe, getSnapshot);
  const channels = setBannerChannelRenderPriority(
    [...bannerSlotChannels.keys()],
    channelRenderOrder,
  );

  return (
    <View>
      {channels.flatMap((channel) =>
        (bannerSlotChannels.get(channel) ?? []).map((banner) => (
          <BannerPanel
            key={`${channel}/${banner.bannerID}`}
            {...banner}
            close={() => bannerApi.dismissBanner(banner.bannerID, slot, channel)}
          />
        )),
      )}
    </View>
  );
}
