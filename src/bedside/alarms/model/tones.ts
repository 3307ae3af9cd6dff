import { TONE_ASSET_TYPE, type AlarmAsset, type AlarmTone } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';

/** The tone for a device whose own default isn't known. */
const FALLBACK_TONE_ID = 'system_alerts_sleep_alarm_05';

/**
 * The sound to save with an alarm: the chosen tone, or else the device's, or else one that all
 * devices have.
 */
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
