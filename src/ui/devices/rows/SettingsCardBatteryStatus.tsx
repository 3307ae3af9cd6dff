import { createElement } from 'react';

import { useStoreSelector } from '#core/store';
import {
  IcoBattSettings5,
  IcoBattSettings10,
  IcoBattSettings20,
  IcoBattSettings30,
  IcoBattSettings40,
  IcoBattSettings50,
  IcoBattSettings60,
  IcoBattSettings70,
  IcoBattSettings80,
  IcoBattSettings90,
  IcoBattSettings100,
  IcoBattSettingsCharging,
  IcoBattSettingsUnknown,
  type Icon,
} from '#ui/icons';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { platformLocalization } from '#ui/strings';

import { getBatteryPercentage } from './getBatteryPercentage';
import { iconSize, SettingsCardRow } from './SettingsCardRow';

const LEVELS = [
  { upTo: 5, icon: IcoBattSettings5 },
  { upTo: 10, icon: IcoBattSettings10 },
  { upTo: 20, icon: IcoBattSettings20 },
  { upTo: 30, icon: IcoBattSettings30 },
  { upTo: 40, icon: IcoBattSettings40 },
  { upTo: 50, icon: IcoBattSettings50 },
  { upTo: 60, icon: IcoBattSettings60 },
  { upTo: 75, icon: IcoBattSettings70 },
  { upTo: 85, icon: IcoBattSettings80 },
  { upTo: 98, icon: IcoBattSettings90 },
  { upTo: 100, icon: IcoBattSettings100 },
];

function iconOfLevel(percentage: number | undefined): Icon {
  const level = percentage ? LEVELS.find(({ upTo }) => percentage <= upTo) : undefined;
  return level?.icon ?? IcoBattSettingsUnknown;
}

/**
 * The row with the band's battery. It shows no level while the band is away, because the stored one
 * may be outdated.
 */
export function SettingsCardBatteryStatus() {
  const band = useStoreSelector(({ common }) =>
    common?.accessory.accessoryStatus === 'Connected' ? common.accessory.deviceInformation : null,
  );
  const percentage = getBatteryPercentage(band);
  const icon =
    band?.batteryStatus === 'CHARGING' ? IcoBattSettingsCharging : iconOfLevel(percentage);

  return (
    <SettingsCardRow
      icon={createElement(icon, iconSize)}
      title={platformLocalization.getString('settings_card_battery')}
    >
      <RivuzeNumberLockup
        size="base"
        testID="batteryPercentage"
        {...createNumberLockupFormatPropsPercentage(percentage)}
      />
    </SettingsCardRow>
  );
}
