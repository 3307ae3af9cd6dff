import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { dispatch, useStoreSelector } from '#core/store';
import { useFeatureUnlocked } from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { isStoredDeviceToneCapable, UserSettings } from '../../data/band';
import { ensureEnrollmentStatusInStatum } from '../../data/profile';
import { RetrospectiveModeFeature } from '../../features';
import { verrinDomainActionCreators } from '../../store';
import { vbmL10n } from '../../strings';
import { CalendarSettings } from '../calendar';
import {
  BatteryLifeEstimator,
  BatteryLifeEstimatorProvider,
  ToneScheduleSettings,
  VBMBatteryUsageToggle,
} from '../schedule';

function BandSettings({ isUserEnrolled }: { isUserEnrolled: boolean }) {
  const [isInProgress, setIsInProgress] = useState(false);

  return (
    <BatteryLifeEstimatorProvider>
      {isUserEnrolled && <BatteryLifeEstimator />}
      <ToneScheduleSettings
        isUserEnrolled={isUserEnrolled}
        onSetIsScheduledModeToggleInProgress={setIsInProgress}
      />
      <VBMBatteryUsageToggle
        isUserEnrolled={isUserEnrolled}
        isScheduledModeToggleInProgress={isInProgress}
      />
    </BatteryLifeEstimatorProvider>
  );
}

function WayToVoiceId() {
  function enrol() {
    dispatch(verrinDomainActionCreators.setEnrollmentOrigin('Settings'));
    navigate('VbmOobe');
  }
  return (
    <View style={styles.invitation}>
      <RivuzeText>{vbmL10n.getString('tone_settings_not_enrolled')}</RivuzeText>
      <RivuzePrimaryButton
        title={vbmL10n.getString('enrollment_reenroll_button')}
        testID="vbm-settings-enroll-button"
        onPress={enrol}
      />
    </View>
  );
}

/** Whether there is a band that listens at hours, or all day. */
const isBandScheduled = async (): Promise<boolean> =>
  (await isStoredDeviceToneCapable()) === true &&
  ((await UserSettings.getAllDayScheduleFlag()) ||
    (await UserSettings.getAdcTimeWindows()).length > 0);

/**
 * The band's settings for people to whom hours are no longer offered. Their band keeps to those that
 * it has, and they must be able to end that.
 */
function SettingsOfScheduledBand(props: { isUserEnrolled: boolean }) {
  const { value: isScheduled } = useAsyncLoader(isBandScheduled, false);
  return isScheduled && <BandSettings {...props} />;
}

/** The settings of voice tone. Those for the band only show to people whose band can listen. */
export default function VBMBandBatteryPage() {
  const status = useStoreSelector(({ verrinDomain }) => verrinDomain?.enrollment.enrollmentStatus);
  const isScheduleOffered = useFeatureUnlocked(RetrospectiveModeFeature);
  const isUserEnrolled = status === true;

  useEffect(() => void ensureEnrollmentStatusInStatum(), []);

  return (
    <RivuzeNavigationScrollingChildPage title={vbmL10n.getString('tone_settings_page_title')}>
      {status === false && <WayToVoiceId />}
      {isScheduleOffered ? (
        <BandSettings isUserEnrolled={isUserEnrolled} />
      ) : (
        <SettingsOfScheduledBand isUserEnrolled={isUserEnrolled} />
      )}
      <CalendarSettings isUserEnrolled={isUserEnrolled} />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  invitation: {
    gap: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginVertical: rivuzeSpacing.base,
  },
});
