import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { AlarmErrorModal, CreateAlarmModal } from '#bedside/alarm-form';
import {
  createDateTimeFromISOString,
  Endpoint,
  formatAnalogueTimeWithoutPeriodIndicator,
  getTimePeriodIndicator,
  isExtensionEnabled,
} from '#bedside/alarms';
import { DeviceConstants } from '#bedside/device';
import { SetWakeTimeAlarm } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { Centered } from '#onboarding/frame';
import { RivuzeNumberLockup } from '#ui/numbers';
import { PictureSpace } from '#ui/pages';
import { RivuzeButtonStacked, RivuzeLinkButton } from '#ui/second-generation';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';
import { describeDays } from './describeDays';
import { useFirstAlarm } from './useFirstAlarm';
import { getAlarmConfigurationText } from './wakeTimes';

const { getString } = bedsideLocalization;

const PICTURE_HEIGHT = 180;

interface FirstAlarmProps {
  serialNumber: string;
  wakeUpTime: string;
}

function FirstAlarm({ serialNumber, wakeUpTime }: FirstAlarmProps) {
  const endpoint = useMemo(
    () => new Endpoint(serialNumber, DeviceConstants.deviceType),
    [serialNumber],
  );
  const alarm = useFirstAlarm(endpoint, wakeUpTime);
  const [isFormOpen, setIsFormOpen] = useState(false);

  const { configuration, isReady, isSaving } = alarm;
  const { scheduledTime } = configuration.trigger;
  const dateTime = createDateTimeFromISOString(scheduledTime, 'utc');
  const isResting = !isReady || isSaving;
  const enableTitle = getString('oobe_button_enable');

  return (
    <SetUpFrame
      title={getString('oobe_edit_enable_alarm_title')}
      hasBackButton
      footer={
        <RivuzeButtonStacked
          buttonProps={{
            style: 'primary',
            title: enableTitle,
            testID: 'enableButton',
            isLoading: isResting,
            onPress: () => void alarm.enable(enableTitle),
          }}
          linkProps={{
            text: getString('oobe_not_right_now_button'),
            disabled: isResting,
            onPress: () => void alarm.decline(),
          }}
        />
      }
    >
      <Centered>
        <PictureSpace height={PICTURE_HEIGHT}>
          <SetWakeTimeAlarm width="100%" height="100%" />
        </PictureSpace>
        <RivuzeText style={styles.days}>{describeDays(configuration, alarm.zone)}</RivuzeText>
        <RivuzeNumberLockup
          size="huge"
          valueUnitPairs={[
            {
              value: formatAnalogueTimeWithoutPeriodIndicator(dateTime),
              unit: getTimePeriodIndicator(dateTime),
            },
          ]}
        />
        <RivuzeText style={styles.summary}>
          {getAlarmConfigurationText(
            isExtensionEnabled(configuration, 'WAKE_UP_LIGHTS'),
            isExtensionEnabled(configuration, 'SLEEP_TRACKING'),
            scheduledTime,
          )}
        </RivuzeText>
        <RivuzeLinkButton
          text={getString('oobe_edit_alarm_button')}
          disabled={isResting}
          onPress={() => setIsFormOpen(true)}
        />
      </Centered>
      <CreateAlarmModal
        endpoint={endpoint}
        isVisible={isFormOpen}
        onCloseTouch={() => setIsFormOpen(false)}
        title={inCapitals(getString('oobe_edit_alarm_modal_title'))}
        initialInput={configuration}
        defaultTone={alarm.tone}
        showToast={false}
        // The form doesn't save the alarm, because the page's own buttons do.
        createAlarm={async (_, changed) => alarm.edit(changed)}
        postpone={alarm.followWith}
      />
      {alarm.error && (
        <AlarmErrorModal
          isVisible
          onCloseTouch={alarm.closeError}
          alarmErrorProperties={alarm.error}
        />
      )}
    </SetUpFrame>
  );
}

/** The page that suggests the device's first alarm. */
export default function NocturoFirstAlarmPage() {
  const state = useSetUpPage();
  if (!state?.known) return null;
  return <FirstAlarm serialNumber={state.known.serialNumber} wakeUpTime={state.wakeUpTime} />;
}

const styles = StyleSheet.create({
  days: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  summary: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
