import { useEffect, useState } from 'react';

import { SettingFeatureV1 } from '#native/band-settings';

import type { HapticsSetting } from '../records/AccessorySetting';
import { followSetting } from '../service/followSetting';

/**
 * The paired band's setting for touch feedback, or null if it has none. Undefined until it's known.
 */
export function useHapticsSetting(): HapticsSetting | null | undefined {
  const [setting, setSetting] = useState<HapticsSetting | null>();
  useEffect(
    () => followSetting(SettingFeatureV1.HAPTICS_V1, (current) => setSetting(current ?? null)),
    [],
  );
  return setting;
}
