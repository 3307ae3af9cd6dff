import type { DateTime } from 'luxon';
import { useRef, useState } from 'react';

import {
  ErrorType,
  getAlarmsFromStore,
  getConflictingAlarmsForConfig,
  operationsOf,
  useAlarmsRegistration,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { createLogger, describeError } from '#platform/utilities';

import { toErrorProperties, type AlarmErrorProperties } from '../AlarmErrorModal';
import { describeConflict, findAlarmToReplace } from '../conflicts';
import { checkIsFirstAlarm, setIsNotFirstAlarmToTrue } from '../firstAlarm';
import { getAdditionalErrorProperties } from '../parts/getAdditionalErrorProperties';
import { showAlarmSettingsErrorToast } from '../parts/settingsErrors';
import {
  mapAlarmFormInputToAlarmConfiguration,
  toFormInput,
  type AlarmDraft,
} from './AlarmFormInput';
import type { AlarmForm } from './useAlarmForm';

export interface AlarmSavingProps {
  endpoint: Endpoint;
  draft: AlarmDraft;
  /** The stored alarm, if there is one. */
  edited?: DeviceAlarm;
  /** That alarm as it is by now: somebody else may have changed it, too. */
  readNewest?: () => Promise<AlarmDraft>;
  save: (configuration: AlarmConfiguration, hasNewTime: boolean) => Promise<unknown>;
  /** Without it, no conflict is settled here. */
  replace?: (conflicting: DeviceAlarm, configuration: AlarmConfiguration) => Promise<unknown>;
  /** For who only takes note of the alarm: gets what is to follow once it's saved. */
  postpone?: (followUp: () => Promise<void>) => void;
  setIsSaving: (isSaving: boolean) => void;
}

type Sheet = 'question' | 'error';

/** Saves the form, and asks or tells the person what has to be known on the way. */
export function useAlarmSaving(
  props: AlarmSavingProps,
  form: AlarmForm,
  onSaved: (dateTime: DateTime) => void,
) {
  const { endpoint, draft, edited, setIsSaving } = props;
  const { deviceType, deviceSerialNumber } = endpoint;
  const { dateTime, recurrence, smart, light } = form.input;
  const registration = useAlarmsRegistration();
  const operations = operationsOf(registration);

  const [sheet, setSheet] = useState<Sheet>();
  const ownProperties = getAdditionalErrorProperties(dateTime, recurrence);
  const [errorProperties, setErrorProperties] = useState<AlarmErrorProperties>({
    errorType: ErrorType.UnknownError,
    ...ownProperties,
  });
  const [isForFutureAlarms, setIsForFutureAlarms] = useState(false);
  // A second press may come before the button is drawn as disabled.
  const isUnderWay = useRef(false);

  async function run(act: () => Promise<void>): Promise<void> {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsSaving(true);
    setSheet(undefined);
    try {
      await act();
    } finally {
      isUnderWay.current = false;
      setIsSaving(false);
    }
  }

  function show(properties: AlarmErrorProperties): void {
    setErrorProperties(properties);
    setSheet('error');
  }

  const findConflicts =
    (configuration: AlarmConfiguration) =>
    (alarms: readonly DeviceAlarm[]): DeviceAlarm[] =>
      getConflictingAlarmsForConfig(configuration, alarms, edited);

  async function tell(error: unknown, configuration?: AlarmConfiguration): Promise<void> {
    const properties = toErrorProperties(error, ownProperties);
    if (properties.errorType !== ErrorType.ScheduledTimeConflict || !configuration) {
      return show(properties);
    }
    // The voice assistant may have made the other alarm a moment ago.
    await operations.getDeviceAlarms(endpoint).catch(() => {});
    const conflicts = findConflicts(configuration)(getAlarmsFromStore(registration, endpoint));
    show(describeConflict(conflicts, ownProperties));
  }

  /** What is to be saved. Nothing if that isn't possible, which the person has been told then. */
  async function enter() {
    if (!form.check()) return undefined;
    try {
      const newest = (await props.readNewest?.()) ?? draft;
      const input = form.enterInto(newest);
      if (!input) return undefined;
      const configuration = mapAlarmFormInputToAlarmConfiguration(input, newest);
      return { configuration, dateTime: input.dateTime };
    } catch (error) {
      await tell(error);
      return undefined;
    }
  }

  /** The alarm is saved by now, so nobody waits for this. */
  async function settleFirstAlarm(isForFuture: boolean): Promise<void> {
    try {
      if (isForFuture) {
        await operations.updateDeviceDefaultSettingsWithFirstAlarmValues(endpoint, smart, light);
      }
    } catch (error) {
      return showAlarmSettingsErrorToast('update', error);
    }
    await setIsNotFirstAlarmToTrue(deviceType, deviceSerialNumber);
  }

  async function save(isForFuture: boolean): Promise<void> {
    setIsForFutureAlarms(isForFuture);
    const entered = await enter();
    if (!entered) return;
    try {
      await props.save(entered.configuration, form.hasNewTime());
    } catch (error) {
      return tell(error, props.replace && entered.configuration);
    }
    onSaved(entered.dateTime);
    const followUp = () => settleFirstAlarm(isForFuture);
    if (props.postpone) props.postpone(followUp);
    else void followUp();
  }

  async function replace(): Promise<void> {
    const entered = await enter();
    if (!entered) return;
    const { configuration } = entered;
    try {
      const conflicting = await findAlarmToReplace(
        registration,
        endpoint,
        findConflicts(configuration),
      );
      const question = describeConflict([conflicting], ownProperties);
      if (question.schedule !== errorProperties.schedule) return show(question);
      await props.replace?.(conflicting, configuration);
    } catch (error) {
      createLogger(edited ? 'EditAlarmModal' : 'CreateAlarmModal').error(describeError(error));
      return tell(error);
    }
    onSaved(entered.dateTime);
    void settleFirstAlarm(isForFutureAlarms);
  }

  function isWorthQuestion(): boolean {
    // Of a stored alarm, another application may have chosen them.
    const before = edited && toFormInput(draft);
    const isChosen = smart !== before?.smart || light !== before.light;
    // The defaults that a device begins with are none.
    return isChosen && (smart || !light);
  }

  return {
    sheet,
    closeSheet: () => setSheet(undefined),
    errorProperties,

    submit: () =>
      run(async () => {
        if (!form.check()) return;
        const isFirst = await checkIsFirstAlarm(deviceType, deviceSerialNumber);
        if (isFirst && isWorthQuestion()) setSheet('question');
        else await save(false);
      }),
    /** Either answer saves the alarm. */
    answerQuestion: (isForFuture: boolean) => run(() => save(isForFuture)),
    replaceConflicting: () => run(replace),
    /** Any other change of the alarm, with its failure. */
    attempt: (act: () => Promise<void>) => run(() => act().catch((error: unknown) => tell(error))),
  };
}
