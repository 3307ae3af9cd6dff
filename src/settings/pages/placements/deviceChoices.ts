import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import {
  getPairedDevices,
  getTwoWordDeviceNameSubstitution,
  mapDeviceTypeWithDevice3Support,
} from '#connectivity/devices';
import { mapDeviceNameToIcon } from '#settings/devices';
import {
  BridgeBehavior,
  fillDeviceSlot,
  navigateBehavior,
  NavigationWidgetV2,
  SettingsManager,
  type BehaviorPayload,
} from '#settings/framework';

import { helpArticleAddress } from '../helpArticleAddress';
import { calling } from './calling';
import { qsgSelfServiceSlotId, tipsAndTricksSlotId } from './selectionSlots';
import { getString } from './strings';

type BandModel = 'rossel' | 'qzv';

const quickStartGuideWearableSlots: Record<BandModel, string> = {
  rossel: 'OrvelBandQuickStartGuide',
  qzv: 'OrvelVistelQuickStartGuide',
};

const tipsAndTricksSlots: Record<BandModel, () => BehaviorPayload> = {
  qzv: () => navigateBehavior('OrvelVistelTipsAndTricks'),
  rossel: () =>
    navigateBehavior('RivuzeCorvaneCSWebView', {
      title: getString('settings_tips_and_tricks'),
      uri: helpArticleAddress('band-tips-and-tricks'),
    }),
};

async function getOwnedBands(): Promise<BandModel[]> {
  return (await getPairedDevices())
    .map(({ namespace }) => mapDeviceTypeWithDevice3Support(namespace))
    .filter((model) => model === 'rossel' || model === 'qzv');
}

function createDeviceWidget(model: BandModel, key: string, onPress: BehaviorPayload) {
  return NavigationWidgetV2.createPlacement({
    key,
    name: getTwoWordDeviceNameSubstitution(model).two_word_device_name,
    icon: BridgeBehavior.createPayload.RivuzeSvg(mapDeviceNameToIcon(model)),
    iconContainerStyle: 'MediumSizeWithoutBackground',
    onPress,
  });
}

function guideRow(model: BandModel) {
  const name = getTwoWordDeviceNameSubstitution(model);
  const key = getString('settings_quick_start_guide_widget_name', name);
  return createDeviceWidget(model, key, navigateBehavior(quickStartGuideWearableSlots[model]));
}

function tipsRow(model: BandModel) {
  return createDeviceWidget(model, `${model}_tips_and_tricks`, tipsAndTricksSlots[model]());
}

async function createPlacementForQuickStartGuide() {
  if (await hasUserSkippedStoredAccessoryPairing()) return [guideRow('rossel')];

  const [bands, others] = await Promise.all([
    getOwnedBands(),
    SettingsManager.getInstance().requestAllChannels(qsgSelfServiceSlotId),
  ]);
  return [...bands.map(guideRow), ...others];
}

async function createWearablePlacementForTipsandTricks() {
  if (await hasUserSkippedStoredAccessoryPairing()) return [tipsRow('rossel')];
  return (await getOwnedBands()).map(tipsRow);
}

const BANDS_CHANNEL = 'wearableDevices';

/**
 * Collects the tips. Those for bands come first, as in other lists of devices, even if others were
 * registered earlier.
 */
async function gatherTips() {
  const { queryChannelList, requestChannel } = SettingsManager.getInstance();
  const channels = new Set([BANDS_CHANNEL, ...queryChannelList(tipsAndTricksSlotId)]);
  const requests = [...channels].map((channel) => requestChannel(tipsAndTricksSlotId, channel));
  return (await Promise.all(requests)).flat();
}

export function registerQuickStartGuideWidgetsPlacement(): void {
  fillDeviceSlot(
    qsgSelfServiceSlotId.pageId,
    qsgSelfServiceSlotId.slotName,
    calling('QuickStartGuidePlacementProvider', createPlacementForQuickStartGuide),
  );
}

export function registerTipsAndTricksPlacement(): void {
  SettingsManager.getInstance().registerChannel(
    tipsAndTricksSlotId,
    BANDS_CHANNEL,
    calling('TipsandTricksWearablePlacementProvider', createWearablePlacementForTipsandTricks),
  );
  fillDeviceSlot(
    tipsAndTricksSlotId.pageId,
    tipsAndTricksSlotId.slotName,
    calling('TipsAndTricksPlacementProvider', gatherTips),
  );
}
