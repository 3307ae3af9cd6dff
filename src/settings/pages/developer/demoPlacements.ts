import { OrvelVistelDeviceType } from '#connectivity/devices';
import { DeviceCardWidget } from '#settings/devices';
import {
  SettingSectionItemWidget,
  SettingsManager,
  TextExampleWidget,
  type PlacementProvider,
  type WidgetRecord,
} from '#settings/framework';

import { calling } from '../placements/calling';
import { DemoMenu, type DemoSlot } from './DemoMenu';
import {
  bannerWithItsSheet,
  dynamicRows,
  generateNavSectionItemsPayload,
  toggleRows,
} from './demoRows';

/**
 * The text for the demo's slot. Set `text` and call `triggerRefresh`, which does nothing until the
 * slot is registered.
 */
export const demoTriggerRefreshSlotData = { text: 'Init Text', triggerRefresh() {} };

const textRow = (key: string, text: string) => TextExampleWidget.createPlacement({ key, text });

function placing(placementProviderName: string, placement: WidgetRecord[]): PlacementProvider {
  return { placementProviderName, strategy: { type: 'static', placement } };
}

function byTreatment(): PlacementProvider {
  const rowsWith = (text: string) => [
    textRow('first_widget_key', 'TextExampleWidget I'),
    textRow('second_widget_key', text),
  ];

  return {
    placementProviderName: 'demoPP1',
    strategy: {
      type: 'feature',
      featureName: 'DemoDeviceGatedFeature',
      mapTreatmentToPlacement: {
        C: rowsWith('no device'),
        T1: rowsWith('device type 1'),
        T2: rowsWith('device type 2'),
      },
      fallbackPlacement: rowsWith('no device'),
    },
  };
}

function plainRows() {
  return [
    SettingSectionItemWidget.createPlacement({ key: 'ssi_1', name: 'ItemWidget I' }),
    SettingSectionItemWidget.createPlacement({
      key: 'ssi_2',
      name: 'ItemWidget II',
      description: 'Description',
      tagText: 'Tag',
      isTagEnabled: true,
    }),
  ];
}

function deviceCards() {
  const deviceId = { namespace: OrvelVistelDeviceType, identifier: 'demo_device' };
  return (['SettingsMain', 'DeviceDetails', 'DeviceStatus'] as const).map((cardType, index) =>
    DeviceCardWidget.createPayload({ key: `demo_device_card_${index + 1}`, deviceId, cardType }),
  );
}

export function registerDemoPlacements(): void {
  const { registerPlacement, registerChannel, requestAllChannels } = SettingsManager.getInstance();
  const { pageId } = DemoMenu;
  const fill = (slot: DemoSlot, provider: PlacementProvider) =>
    registerPlacement(pageId, slot, provider);

  fill('DemoBasicSlot', byTreatment());
  fill('DemoSettingsSectionSlot', placing('demoPP2', plainRows()));
  fill('DemoNavSectionSlot', placing('demoPP3', generateNavSectionItemsPayload()));
  fill('DemoDeviceCardSlot', placing('demoPP_DeviceCards', deviceCards()));
  fill('DemoBehaviorsSlot', placing('demoPP4', dynamicRows()));
  fill('DemoToggleSlot', placing('demoPP5', toggleRows()));
  fill('DemoBannerSlot', placing('demoPP6', bannerWithItsSheet()));

  demoTriggerRefreshSlotData.triggerRefresh = registerPlacement(
    pageId,
    'DemoTriggerRefreshSlot',
    calling('demoPP7', async () => [textRow('k', demoTriggerRefreshSlotData.text)]),
  );

  const base = { pageId, slotName: 'DemoSelfServiceSlot' } as const;
  const first = textRow('1_1', 'a widget from the 1st channel');
  const second = textRow('2_1', 'a widget from the 2nd channel');
  registerChannel(base, '1_first', placing('demoPP6-1', [first]));
  registerChannel(base, '2_second', placing('demoPP6-2', [second]));
  fill(
    base.slotName,
    calling('demoPP6', () => requestAllChannels(base)),
  );
}
