import { isOrvelSolvy } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import {
  BridgeBehavior,
  navigateBehavior,
  NavigationWidgetV2,
  type WidgetRecord,
} from '#settings/framework';
import { BedsideDeviceSettings } from '#ui/icons';

type GuidePage = 'NocturoTipsAndTricks' | 'NocturoQuickStartGuidePage';

/** A row for the device, on pages where people choose one of theirs. */
async function createDeviceRow(key: string, page: GuidePage): Promise<WidgetRecord[]> {
  if (!(await isOrvelSolvy())) return [];

  return [
    NavigationWidgetV2.createPlacement({
      key,
      name: bedsideLocalization.getString('two_word_device_name_device_3'),
      icon: BridgeBehavior.createPayload.RivuzeSvg(BedsideDeviceSettings),
      iconContainerStyle: 'MediumSizeWithoutBackground',
      onPress: navigateBehavior(page),
    }),
  ];
}

export const createTipsRow = () =>
  createDeviceRow('device3_tips_and_tricks', 'NocturoTipsAndTricks');

export const createGuideRow = () =>
  createDeviceRow('device3_quick_start_guide', 'NocturoQuickStartGuidePage');
