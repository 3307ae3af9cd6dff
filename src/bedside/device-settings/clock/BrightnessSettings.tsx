import { StyleSheet, View } from 'react-native';

import { RivuzeSlider } from '#bedside/alarm-form';
import { SETTING_KEY_MAP, TAG, testProps } from '#bedside/device';
import { IconLightBrightness } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { createLogger } from '#platform/utilities';
import { RivuzeListItemToggle, SettingSection } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { settingsOfDevice, useKnownSettings } from '../values/settingsOfDevice';

const { getString } = bedsideLocalization;
const { ADAPTIVE_BRIGHTNESS, ADJUST_BRIGHTNESS } = SETTING_KEY_MAP;
const log = createLogger(TAG);

interface BrightnessSettingsProps {
  deviceAccountId: string;
  isAdjustableWhileAdaptive: boolean;
}

/** The brightness settings of a clock that is on. */
export function BrightnessSettings({
  deviceAccountId,
  isAdjustableWhileAdaptive,
}: BrightnessSettingsProps) {
  const { values, busy } = useKnownSettings(deviceAccountId);
  const { change, readBack } = settingsOfDevice(deviceAccountId);
  const adaptive = values[ADAPTIVE_BRIGHTNESS];
  const brightness = values[ADJUST_BRIGHTNESS];
  const isAdaptive = adaptive === 'ON';

  async function onToggleAdaptiveBrightness(isOn: boolean) {
    log.info('Pressed adaptive brightness toggle');
    const isAccepted = await change(ADAPTIVE_BRIGHTNESS, isOn ? 'ON' : 'OFF');
    if (isAccepted && isAdjustableWhileAdaptive) await readBack(ADJUST_BRIGHTNESS);
  }

  function updateClockBrightness(value: number) {
    log.info('Moved brightness slider');
    void change(ADJUST_BRIGHTNESS, value);
  }

  return (
    <SettingSection title={getString('settings_clock_page_display_brightness_text')}>
      <RivuzeListItemToggle
        {...testProps('adaptiveBrightnessSwitch')}
        name={getString('settings_clock_page_adaptive_brightness_text')}
        value={isAdaptive}
        onValueChange={(isOn) => void onToggleAdaptiveBrightness(isOn)}
        allowForceUpdates
        disabled={adaptive === undefined}
      />
      <View {...testProps('brightnessSection')}>
        {(isAdjustableWhileAdaptive || !isAdaptive) && (
          <RivuzeSlider
            minimumValue={0}
            maximumValue={100}
            value={brightness ?? 0}
            onSlidingComplete={updateClockBrightness}
            localizedText={getString('settings_clock_page_clock_brightness_text')}
            hasTitle={!isAdaptive}
            titleAffix={getString('settings_clock_page_clock_brightness_slider_affix')}
            icon={<IconLightBrightness />}
            isLoading={busy.includes(ADJUST_BRIGHTNESS)}
            isDisabled={brightness === undefined}
          >
            {isAdaptive && (
              <View {...testProps('adaptiveBrightnessDesc')} style={styles.description}>
                <RivuzeText style={styles.paragraph}>
                  {getString('settings_page_auto_brightness_desc_1')}
                </RivuzeText>
                <RivuzeText style={styles.paragraph}>
                  {getString('settings_page_auto_brightness_desc_2')}
                </RivuzeText>
              </View>
            )}
          </RivuzeSlider>
        )}
      </View>
    </SettingSection>
  );
}

const styles = StyleSheet.create({
  description: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.base,
  },
  paragraph: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
