import { useContext, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import type { AdcScheduleFrequency } from '#native';
import { createLogger, describeError } from '#platform/utilities';
import { extendsBaseProps } from '#ui/base';
import type { Picture } from '#ui/icons';
import { SettingSection } from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { toastApi } from '#ui/toasts';
import { cornerRadius, fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { UserSettings } from '../../data/band';
import {
  VbmLessToneActive,
  VbmLessToneInactive,
  VbmMoreToneActive,
  VbmMoreToneInactive,
} from '../../pictures';
import { vbmL10n } from '../../strings';
import { BatteryLifeEstimatorContext } from './BatteryLifeEstimatorContext';

const { getString } = vbmL10n;
const log = createLogger('VbmBatteryUsageToggle');

/** The opacity of controls that need a voice profile, for people without one. */
const DISABLED_OPACITY = 0.56;

interface VBMBatteryUsageToggleProps {
  isUserEnrolled: boolean;
  isScheduledModeToggleInProgress: boolean;
}

interface OptionButtonProps {
  isUserEnrolled: boolean;
  isActive: boolean;
  isBusy: boolean;
  title: string;
  activeImage: Picture;
  inactiveImage: Picture;
  onPress: () => void;
  a11yLabel: string;
  testID?: string;
}

function OptionButton({ isUserEnrolled, isActive, title, ...props }: OptionButtonProps) {
  const isChosen = isUserEnrolled && isActive;
  const Image = isChosen ? props.activeImage : props.inactiveImage;

  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'radio',
        accessibilityLabel: props.a11yLabel,
        testID: props.testID,
      })}
      aria-checked={isChosen}
      disabled={!isUserEnrolled || props.isBusy}
      onPress={props.onPress}
      style={({ pressed }) => [
        styles.option,
        isChosen && styles.chosen,
        pressed && styles.pressed,
        { opacity: isUserEnrolled ? 1 : DISABLED_OPACITY },
      ]}
    >
      <RivuzeText style={[styles.optionTitle, isChosen && styles.chosenTitle]}>{title}</RivuzeText>
      <Image />
    </Pressable>
  );
}

const OPTIONS = [
  {
    frequency: 'lowFreq',
    title: getString('battery_usage_less_tone'),
    a11yLabel: getString('battery_usage_less_tone_accessibility_label'),
    activeImage: VbmLessToneActive,
    inactiveImage: VbmLessToneInactive,
    testID: 'vbm-battery-usage-toggle-less-tone',
  },
  {
    frequency: 'highFreq',
    title: getString('battery_usage_more_tone'),
    a11yLabel: getString('battery_usage_more_tone_accessibility_label'),
    activeImage: VbmMoreToneActive,
    inactiveImage: VbmMoreToneInactive,
    testID: 'vbm-battery-usage-toggle-more-tone',
  },
] as const;

const EXPECTATIONS = {
  lowFreq: getString('battery_usage_less_tone_expectation'),
  highFreq: getString('battery_usage_more_tone_expectation'),
};

/** The choice between more detailed results and a longer battery life. */
export function VBMBatteryUsageToggle({
  isUserEnrolled,
  isScheduledModeToggleInProgress,
}: VBMBatteryUsageToggleProps) {
  const { samplingFrequency, setSamplingFrequency } = useContext(BatteryLifeEstimatorContext);
  const [isSending, setIsSending] = useState(false);

  async function choose(frequency: AdcScheduleFrequency) {
    if (frequency === samplingFrequency) return;
    setIsSending(true);
    try {
      await UserSettings.setAdcScheduleFrequency(frequency);
      setSamplingFrequency(frequency);
    } catch (error) {
      log.error(`The band didn't take "${frequency}": ${describeError(error)}`);
      toastApi.showToast({
        toastID: 'battery-usage-failure',
        toastCategory: 'vbm',
        toastType: 'error',
        text: getString('battery_usage_failed'),
      });
    } finally {
      setIsSending(false);
    }
  }

  return (
    <SettingSection title={getString('battery_usage_title')} usePadding>
      <View style={styles.content}>
        <RivuzeText style={styles.text}>{getString('battery_usage_description')}</RivuzeText>
        <View role="radiogroup" style={styles.options}>
          {OPTIONS.map(({ frequency, ...option }) => (
            <OptionButton
              key={frequency}
              {...option}
              isUserEnrolled={isUserEnrolled}
              isActive={frequency === samplingFrequency}
              isBusy={isSending || isScheduledModeToggleInProgress}
              onPress={() => void choose(frequency)}
            />
          ))}
        </View>
        {isUserEnrolled && (
          <RivuzeText style={styles.text}>{EXPECTATIONS[samplingFrequency]}</RivuzeText>
        )}
        <RivuzeLinkButton
          size="small"
          testID="vbm-battery-usage-learn-more"
          text={getString('battery_usage_learn_more')}
          onPress={() => navigate('VBMScoreMetricDetailPage')}
          containerStyle={styles.link}
        />
      </View>
    </SettingSection>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base },
  text: rivuzeFontsV2.base,
  link: { alignSelf: 'flex-start' },
  options: { flexDirection: 'row', gap: rivuzeSpacing.base },
  option: {
    flex: 1,
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.base,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core400,
    borderRadius: cornerRadius,
  },
  chosen: { borderColor: rivuzeColorsV2.brand600, backgroundColor: rivuzeColorsV2.brand000 },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  optionTitle: { ...rivuzeFontsV2.capsTiny, fontFamily: fontsV2.orlen.regular },
  chosenTitle: { fontFamily: fontsV2.orlen.bold },
});
