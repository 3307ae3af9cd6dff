import { useState } from 'react';

import { TimeButton } from '#bedside/alarm-form';
import { createDateTimeFromISOString } from '#bedside/alarms';
import { bedsideLocalization } from '#bedside/strings';
import { Centered } from '#onboarding/frame';
import { RivuzePrimaryButton } from '#ui/second-generation';

import { sendToSetUp } from '../flow/setUpFlow';
import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';

const { getString } = bedsideLocalization;

/** Asks when the first alarm is to ring. */
export default function NocturoWakeUpTimePage() {
  const state = useSetUpPage();
  const [picked, setPicked] = useState<string>();
  if (!state) return null;

  const time = picked ?? state.wakeUpTime;
  // The time is read in a zone that skips no time of day.
  const dateTime = createDateTimeFromISOString(time, 'utc');

  return (
    <SetUpFrame
      title={getString('oobe_wake_time_page_title')}
      description={getString('oobe_wake_time_page_description')}
      footer={
        <RivuzePrimaryButton
          title={getString('oobe_button_next')}
          onPress={() => sendToSetUp({ type: 'wakeUpTimeChosen', time })}
        />
      }
    >
      <Centered>
        <TimeButton
          dateTime={dateTime}
          onPick={(chosen) => setPicked(dateTime.set(chosen).toFormat('HH:mm'))}
        />
      </Centered>
    </SetUpFrame>
  );
}
