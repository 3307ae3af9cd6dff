import { useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';

import { bannerApi } from './bannerApi';
import { BannerPanel } from './BannerPanel';

interface RivuzeBannerListProps {
  /** The slot whose banners are shown. Later changes of this prop have no effect. */
  bannerSlot: string;
  /** The order of the channels. Others come last. */
  channelRenderOrder?: readonly string[];
}

function setBannerChannelRenderPriority(channels: string[], priority: readonly string[]) {
  return [...new Set([...priority, ...channels])];
}

function watchSlot(slot: string) {
  let snapshot = bannerApi.getBannersBySlot(slot);

  function subscribe(redraw: () => void) {
    // The page may have posted a banner since the list was drawn.
    snapshot = bannerApi.getBannersBySlot(slot);
    return bannerApi.registerChangeListener((next) => {
      snapshot = next;
      redraw();
    }, slot);
  }

  return { slot, subscribe, getSnapshot: () => snapshot };
}

/** Shows the banners that are posted to a slot through `bannerApi`. */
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
