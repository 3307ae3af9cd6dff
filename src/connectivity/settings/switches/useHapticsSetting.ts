import { useEffect, useState } from 'react';

import { SettingFeatureV1 } from '#native/band-settings';

import type { HapticsSetting } from '../records/AccessorySetting';
import { followSetting } from '../service/followSetting';

/** The paired band's touch feedback setting, or nothing until it is known. */
export function useHapticsSetting(): HapticsSetting | undefined {
  const [setting, setSetting] = useState<HapticsSetting>();
  useEffect(() => followSetting(SettingFeatureV1.HAPTICS_V1, setSetting), []);
  return setting;
}
