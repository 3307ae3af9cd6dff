import { sendNotificationLogEvent } from '#platform/analytics';
import { createMetrics, sanitizeMetricString } from '#platform/metrics';

import type { Banner } from './Banner';

/**
 * The channels of a slot, in the order in which they were first used. Each change creates a new
 * map.
 */
type Channels = ReadonlyMap<string, readonly Banner[]>;

export interface BannerSlotSnapshot {
  bannerSlotChannels: Channels;
}

type Listener = (snapshot: BannerSlotSnapshot) => void;

const bannerMetrics = createMetrics({
  serviceName: 'Notifications',
  metrics: { submitBanner: [] },
});

const slots = new Map<string, Channels>();
const registrations = new Set<{ listener: Listener; slot: string }>();

function getBannersBySlot(slot: string): BannerSlotSnapshot {
  return { bannerSlotChannels: new Map(slots.get(slot)) };
}

function getBannersBySlotAndChannel(slot: string, channel: string): readonly Banner[] {
  return slots.get(slot)?.get(channel) ?? [];
}

function allBut(bannerID: string, slot: string, channel: string) {
  return getBannersBySlotAndChannel(slot, channel).filter((other) => other.bannerID !== bannerID);
}

function setChannel(slot: string, channel: string, banners: readonly Banner[]) {
  slots.set(slot, new Map(slots.get(slot)).set(channel, banners));
}

function notify(slot: string) {
  for (const registration of Array.from(registrations)) {
    // The banners are read again for each listener, because the one before may have changed the
    // slot.
    if (registration.slot === slot) registration.listener(getBannersBySlot(slot));
  }
}

/** Posts banners to slots, from anywhere. A page shows a slot with a `RivuzeBannerList`. */
export const bannerApi = {
  submitBanner(banner: Banner, slot: string, channel: string): void {
    sendNotificationLogEvent({
      ...banner.analyticsProps,
      notificationType: 'BANNER',
      notificationAction: 'SUBMITTED',
    });
    bannerMetrics.recordCounter('submitBanner', 'Count');
    bannerMetrics.recordCounter('submitBanner', sanitizeMetricString(`${banner.bannerID}.Count`));

    setChannel(slot, channel, [...allBut(banner.bannerID, slot, channel), banner]);
    notify(slot);
  },

  dismissBanner(bannerID: string, slot: string, channel: string): void {
    if (slots.has(slot)) setChannel(slot, channel, allBut(bannerID, slot, channel));
    notify(slot);
  },

  getBannersBySlot,
  getBannersBySlotAndChannel,

  /** Adds a listener. Returns a function that removes it. */
  registerChangeListener(listener: Listener, slot: string): () => void {
    const registration = { listener, slot };
    registrations.add(registration);
    return () => void registrations.delete(registration);
  },
};

/**
 * Removes all banners without calling listeners: a visible list keeps its banners until its slot
 * next changes.
 */
export function clearBannerStore(): void {
  slots.clear();
}
