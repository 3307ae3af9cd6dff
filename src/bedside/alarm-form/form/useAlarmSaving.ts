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
  /** The stored alarm that is edited, if there is one. */
  edited?: DeviceAlarm;
  /** Reads the present state of that alarm, because somebody else may have changed it, too. */
  readNewest?: () => Promise<AlarmDraft>;
  /** Saves the alarm. `isToRing` switches it on, too. */
  save: (configuration: AlarmConfiguration, isToRing: boolean) => Promise<unknown>;
  /** Replaces a conflicting alarm. Without this function, conflicts can't be resolved here. */
  replace?: (conflicting: DeviceAlarm, configuration: AlarmConfiguration) => Promise<unknown>;
  /** Called with what has to follow after the alarm is saved, for callers that save it later. */
  postpone?: (followUp: () => Promise<void>) => void;
  setIsSaving: (isSaving: boolean) => void;
}

type Sheet = 'question' | 'error';

/** Saves the form, with the questions and messages that this needs. */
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
  // This catches a second press before the button is drawn as disabled.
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
    // The list is read again, because the voice assistant may have just created the other alarm.
    await operations.getDeviceAlarms(endpoint).catch(() => {});
    const conflicts = findConflicts(configuration)(getAlarmsFromStore(registration, endpoint));
    show(describeConflict(conflicts, ownProperties));
  }

  /** Gets the values to save. Undefined if that isn't possible, after an error has shown. */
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

  /**
   * Finishes the first alarm's defaults. The alarm itself is already saved, so nobody waits for
   * this.
   */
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
      await props.save(entered.configuration, form.isToRing);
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
    // The values before the change. Those of a stored alarm may come from another application.
    const before = edited && toFormInput(draft);
    const isChosen = smart !== before?.smart || light !== before.light;
    // The first values of a new device don't count as the person's choice.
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
    /** Answers the question about later alarms. Either answer saves the alarm. */
    answerQuestion: (isForFuture: boolean) => run(() => save(isForFuture)),
    replaceConflicting: () => run(replace),
    /** Makes any other change of the alarm, and shows its failure. */
    attempt: (act: () => Promise<void>) => run(() => act().catch((error: unknown) => tell(error))),
  };
}
