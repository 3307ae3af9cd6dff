import { useState } from 'react';

import {
  getNextSuchTime,
  moveToPickedDay,
  moveToPickedTime,
  rectifySelectedAlarmDateBasedOnUpdatedTime,
  toToneAsset,
} from '#bedside/alarms';
import type { AlarmRecurrence, AlarmTone } from '#bedside/contract';
import type { TimeOfDay } from '#ui/pickers';

import { toFormInput, type AlarmDraft, type AlarmFormInput } from './AlarmFormInput';
import {
  mergeValidationErrors,
  validateInitialInput,
  validateLightAndTone,
  validateTimeAndDate,
  type ValidationErrorKey,
  type ValidationGroup,
} from './validation';

const CHECKS = {
  timeAndDateNonRecurring: validateTimeAndDate,
  lightAndTone: validateLightAndTone,
};

interface FormState {
  input: AlarmFormInput;
  errors: readonly ValidationErrorKey[];
}

function open(draft: AlarmDraft): FormState {
  const input = toFormInput(draft);
  return { input, errors: validateInitialInput(input) };
}

/** What the person has entered, and what is wrong with it. */
export function useAlarmForm(draft: AlarmDraft, defaultTone: AlarmTone | undefined) {
  const [{ input, errors }, setForm] = useState(() => open(draft));
  /** Comes back when the sound is switched on again. */
  const [lastTone, setLastTone] = useState(input.tone);
  const [isDayChosen, setIsDayChosen] = useState(false);
  /** As it was picked: a day on which the clocks skip it shows another. */
  const [timeOfDay, setTimeOfDay] = useState<TimeOfDay>(input.dateTime);
  const { dateTime, recurrence } = input;

  function change(changes: Partial<AlarmFormInput>, group: ValidationGroup): void {
    setForm((form) => {
      const changed = { ...form.input, ...changes };
      const found = CHECKS[group](changed);
      return { input: changed, errors: mergeValidationErrors(form.errors, found, group) };
    });
  }

  function repeat(on: AlarmRecurrence | undefined): void {
    const time = moveToPickedTime(dateTime, timeOfDay, Boolean(recurrence ?? on));
    // The day of an alarm that repeats tells nothing.
    const next = recurrence && !on ? getNextSuchTime(time) : time;
    change({ recurrence: on, dateTime: next }, 'timeAndDateNonRecurring');
  }

  return {
    input,
    errors,
    repeat,

    /** Switching off and on again brings back the days that the form has begun with. */
    canRepeatAsBefore: draft.schedule.recurrence !== undefined,
    switchRepeating: (isOn: boolean) => repeat(isOn ? draft.schedule.recurrence : undefined),

    pickTime(picked: TimeOfDay): void {
      setTimeOfDay(picked);
      const moved = moveToPickedTime(dateTime, picked, recurrence !== undefined);
      const isDayKept = recurrence !== undefined || isDayChosen;
      const next = isDayKept
        ? moved
        : rectifySelectedAlarmDateBasedOnUpdatedTime(moved, moved.zoneName ?? '');
      change({ dateTime: next }, 'timeAndDateNonRecurring');
    },

    pickDay(picked: Date): void {
      setIsDayChosen(true);
      const next = moveToPickedTime(moveToPickedDay(dateTime, picked), timeOfDay, false);
      change({ dateTime: next }, 'timeAndDateNonRecurring');
    },

    switchSound: (isOn: boolean) =>
      change(
        { tone: isOn ? (lastTone ?? toToneAsset(undefined, defaultTone)) : undefined },
        'lightAndTone',
      ),

    chooseTone(chosen: AlarmTone): void {
      const tone = toToneAsset(chosen);
      setLastTone(tone);
      change({ tone }, 'lightAndTone');
    },

    switchLight: (light: boolean) => change({ light }, 'lightAndTone'),
    switchSmart: (smart: boolean) => change({ smart }, 'lightAndTone'),

    /** Once more before saving: the form may have been open over midnight. */
    check(): boolean {
      const found = validateInitialInput(input);
      setForm((form) => ({ ...form, errors: found }));
      return found.length === 0;
    },
  };
}

export type AlarmForm = ReturnType<typeof useAlarmForm>;
