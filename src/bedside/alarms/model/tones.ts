import { TONE_ASSET_TYPE, type AlarmAsset, type AlarmTone } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';

/** For a device whose own default isn't known. */
const FALLBACK_TONE_ID = 'system_alerts_sleep_alarm_05';

/** The sound that an alarm is saved with: the chosen tone, else the device's, else one that all have. */
export const toToneAsset = (
  ...[chosen, ofDevice]: (Pick<AlarmTone, 'id' | 'displayName'> | undefined)[]
): AlarmAsset => {
  const tone = chosen ?? ofDevice;
  return {
    assetId: tone?.id ?? FALLBACK_TONE_ID,
    displayName:
      tone?.displayName ?? alarmLocalization.getString('default_alarm_tone_display_name'),
    type: TONE_ASSET_TYPE,
  };
};
