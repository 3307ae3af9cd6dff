import type { WidgetRecord } from '../rendering/WidgetRecord';
import type { PlacementRegistry } from './createPlacementRegistry';
import {
  isCallbackStrategy,
  printSlot,
  requestForOneSlot,
  type CallbackStrategy,
  type PlacementProvider,
  type RefreshTrigger,
  type SlotId,
} from './Placement';

function slotOfChannel({ pageId, slotName }: SlotId, channel: string): SlotId {
  return { pageId, slotName: `${slotName}#.!?#${channel}` };
}

/** Manages channels. A channel is a slot that no page shows: another slot collects its widgets. */
export function createChannelManager(
  registerPlacement: PlacementRegistry['registerPlacement'],
  getPlacements: PlacementRegistry['getPlacements'],
  refresh: PlacementRegistry['refresh'],
) {
  const channelsBySlot = new Map<string, Set<string>>();

  /** Lists the channels, in the order in which they were registered. */
  function queryChannelList(base: SlotId): string[] {
    return [...(channelsBySlot.get(printSlot(base)) ?? [])];
  }

  /**
   * Registers a channel. The returned trigger refreshes the base slot, as that's the one on the
   * screen.
   */
  function registerChannel(
    base: SlotId,
    channel: string,
    provider: PlacementProvider<CallbackStrategy>,
  ): RefreshTrigger;
  function registerChannel(
    base: SlotId,
    channel: string,
    provider: PlacementProvider,
  ): RefreshTrigger | undefined;
  function registerChannel(base: SlotId, channel: string, provider: PlacementProvider) {
    const { pageId, slotName } = slotOfChannel(base, channel);
    channelsBySlot.set(printSlot(base), new Set([...queryChannelList(base), channel]));
    registerPlacement(pageId, slotName, provider);

    refresh(base);
    return isCallbackStrategy(provider.strategy) ? () => refresh(base) : undefined;
  }

  async function requestChannel(base: SlotId, channel: string): Promise<WidgetRecord[]> {
    const [placement] = await getPlacements(requestForOneSlot(slotOfChannel(base, channel)));
    if (!placement || placement.isIncomplete) {
      throw new Error(`Failed to request channel: '${base.pageId}%${base.slotName}#${channel}'`);
    }
    return placement.widgetPlacements.map(({ widget }) => widget);
  }

  /**
   * The base slot's callback. It asks all channels at once, and combines their widgets in order.
   */
  async function requestAllChannels(base: SlotId): Promise<WidgetRecord[]> {
    const answers = queryChannelList(base).map((channel) => requestChannel(base, channel));
    return (await Promise.all(answers)).flat();
  }

  return { registerChannel, queryChannelList, requestChannel, requestAllChannels };
}
