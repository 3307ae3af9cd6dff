import { useEffect, useRef, useState } from 'react';

import { getAdditionalErrorProperties, type AlarmErrorProperties } from '#bedside/alarm-form';
import {
  createDateTimeFromISOString,
  mapAlarmsApiErrorToErrorType,
  notificationsApi,
  operationsOf,
  registrations,
  useDeviceTimeZone,
  type Endpoint,
} from '#bedside/alarms';
import type { AlarmConfiguration, AlarmTone } from '#bedside/contract';
import { createOOBEContextDataChange, updateOOBEData } from '#onboarding/progress';
import { describeError } from '#platform/utilities';

import { sendToSetUp } from '../flow/setUpFlow';
import { getDefaultAlarmConfiguration, renewTrigger } from './configuration';
import { saveFirstAlarm, saveFirstAlarmOff, setFirstDefaults, StillOnError } from './firstAlarm';
import { log, reportEnabled, reportSaving } from './reportSaving';

const logFailure = (what: string) => (error: unknown) =>
  log.warn(`${what} failed: ${describeError(error)}`);

/** For whatever follows in onboarding. */
const shareDevice = ({ deviceSerialNumber, deviceType }: Endpoint) =>
  updateOOBEData([
    createOOBEContextDataChange('pairingDeviceInformation', 'serialNumber', deviceSerialNumber),
    createOOBEContextDataChange('pairingDeviceInformation', 'deviceType', deviceType),
  ]);

/** What has to be known of the device before its alarm is made. Without an answer it gets what all have. */
function useDeviceAnswers(endpoint: Endpoint) {
  const [tone, setTone] = useState<AlarmTone>();
  const [isReady, setIsReady] = useState(false);
  const defaults = useRef<Promise<void>>(undefined);

  useEffect(() => {
    const { deviceSerialNumber, deviceType } = endpoint;
    const answers = [
      // The zone in which it counts.
      operationsOf(registrations.orvelDeviceAlarms).getDeviceSettingsThunk(endpoint),
      notificationsApi.getDefaultTone(deviceSerialNumber, deviceType).then(setTone),
    ];
    void Promise.all(answers.map((answer) => answer.catch(logFailure('Asking the device')))).then(
      () => setIsReady(true),
    );
    defaults.current = setFirstDefaults(endpoint).catch(logFailure('Setting the first defaults'));
  }, [endpoint]);

  return { tone, isReady, defaults };
}

/** The proposed alarm, as the person has changed it, and how it's saved. */
export function useFirstAlarm(endpoint: Endpoint, wakeUpTime: string) {
  const { tone, isReady, defaults } = useDeviceAnswers(endpoint);
  const zone = useDeviceTimeZone(endpoint);
  const [edited, setEdited] = useState<AlarmConfiguration>();
  const [isSaving, setIsSaving] = useState(false);
  const [error, setError] = useState<AlarmErrorProperties>();
  /** What the person has answered in the form holds for later alarms, once this one is saved. */
  const followUp = useRef<() => Promise<void>>(undefined);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  const configuration = edited ?? getDefaultAlarmConfiguration(wakeUpTime, zone, tone);

  function tell(failure: unknown) {
    const { scheduledTime, recurrence } = configuration.trigger;
    const dateTime = createDateTimeFromISOString(scheduledTime, 'utc');
    setError({
      errorType: mapAlarmsApiErrorToErrorType(failure),
      ...getAdditionalErrorProperties(dateTime, recurrence),
    });
  }

  async function saveWith(save: () => Promise<void>) {
    await save();
    // A late answer to the first defaults must not undo what the person has chosen.
    void defaults.current?.then(followUp.current);
  }

  async function run(save: (current: AlarmConfiguration) => Promise<void>) {
    setIsSaving(true);
    try {
      await shareDevice(endpoint);
      await save(renewTrigger(configuration, zone));
      // The person may have gone back, to choose another time.
      if (isShown.current) sendToSetUp({ type: 'firstAlarmSettled' });
    } catch (failure) {
      tell(failure);
      setIsSaving(false);
    }
  }

  return {
    configuration,
    zone,
    tone,
    isReady,
    isSaving,
    error,
    closeError: () => setError(undefined),
    edit: setEdited,
    followWith(next: () => Promise<void>) {
      followUp.current = next;
    },

    enable: (buttonTitle: string) =>
      run(async (current) => {
        await saveWith(() => reportSaving('CreateAlarm', () => saveFirstAlarm(endpoint, current)));
        reportEnabled(buttonTitle);
      }),

    /** Also without the service: nobody has to have an alarm. */
    decline: () =>
      run((current) =>
        saveWith(() =>
          reportSaving('CreateDisabledAlarm', () => saveFirstAlarmOff(endpoint, current)),
        ).catch((failure: unknown) => {
          if (failure instanceof StillOnError) throw failure;
        }),
      ),
  };
}
