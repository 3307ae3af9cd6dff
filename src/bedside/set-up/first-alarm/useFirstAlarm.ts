import { useEffect, useRef, useState } from 'react';

import {
  getAdditionalErrorProperties,
  toErrorProperties,
  type AlarmErrorProperties,
} from '#bedside/alarm-form';
import {
  createDateTimeFromISOString,
  useDefaultTone,
  useDeviceTimeZone,
  useFreshDeviceSettings,
  type Endpoint,
} from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { createOOBEContextDataChange, updateOOBEData } from '#onboarding/progress';
import { describeError } from '#platform/utilities';

import { sendToSetUp } from '../flow/setUpFlow';
import { getDefaultAlarmConfiguration, renewTrigger } from './configuration';
import { saveFirstAlarm, saveFirstAlarmOff, setFirstDefaults, StillOnError } from './firstAlarm';
import { log, reportEnabled, reportSaving } from './reportSaving';

/** Stores the device for the next steps of onboarding. */
const shareDevice = ({ deviceSerialNumber, deviceType }: Endpoint) =>
  updateOOBEData([
    createOOBEContextDataChange('pairingDeviceInformation', 'serialNumber', deviceSerialNumber),
    createOOBEContextDataChange('pairingDeviceInformation', 'deviceType', deviceType),
  ]);

/** The suggested alarm with the person's changes, and the functions to save it. */
export function useFirstAlarm(endpoint: Endpoint, wakeUpTime: string) {
  // If the settings can't be read, the alarm gets the general defaults.
  const { isLoading } = useFreshDeviceSettings(endpoint);
  const { defaultTone: tone, isLoading: isToneAwaited } = useDefaultTone(endpoint);
  const zone = useDeviceTimeZone(endpoint);
  const defaults = useRef<Promise<void>>(undefined);
  useEffect(() => {
    defaults.current = setFirstDefaults(endpoint).catch((error: unknown) =>
      log.warn(`Setting the first defaults failed: ${describeError(error)}`),
    );
  }, [endpoint]);

  const [edited, setEdited] = useState<AlarmConfiguration>();
  const [isSaving, setIsSaving] = useState(false);
  const [error, setError] = useState<AlarmErrorProperties>();
  /** The person's answer about later alarms takes effect once this one is saved. */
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
    setError(toErrorProperties(failure, getAdditionalErrorProperties(dateTime, recurrence)));
  }

  async function saveWith(save: () => Promise<void>) {
    await save();
    // This waits for the first defaults, because their late answer would undo the person's choice.
    void defaults.current?.then(followUp.current);
  }

  async function run(save: (current: AlarmConfiguration) => Promise<void>) {
    setIsSaving(true);
    try {
      await shareDevice(endpoint);
      await save(renewTrigger(configuration, zone));
      // The person may have gone back to choose another time.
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
    isReady: !isLoading && !isToneAwaited,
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

    /** Declining also works without the service, because nobody has to have an alarm. */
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
