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

import { hasSameTime, toFormInput, type AlarmDraft, type AlarmFormInput } from './AlarmFormInput';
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
  /** Comes back when the sound is switched on again. */
  lastTone: AlarmFormInput['tone'];
  isDayChosen: boolean;
  /** As it was picked: a day on which the clocks skip it shows another. */
  timeOfDay: TimeOfDay;
}

/** Something that the person does. It can be done to another state of the same alarm, too. */
type Edit = (state: FormState) => FormState;

interface FormProgress {
  state: FormState;
  /** All that has led there. */
  edits: readonly Edit[];
  errors: readonly ValidationErrorKey[];
}

function open(draft: AlarmDraft): FormState {
  const input = toFormInput(draft);
  return { input, lastTone: input.tone, isDayChosen: false, timeOfDay: input.dateTime };
}

const enter = (state: FormState, changes: Partial<AlarmFormInput>): FormState => ({
  ...state,
  input: { ...state.input, ...changes },
});

const redo = (edits: readonly Edit[], draft: AlarmDraft): FormState =>
  edits.reduce((state, edit) => edit(state), open(draft));

const repeatOn =
  (on: AlarmRecurrence | undefined): Edit =>
  (state) => {
    const { dateTime, recurrence } = state.input;
    const time = moveToPickedTime(dateTime, state.timeOfDay, Boolean(recurrence ?? on));
    // The day of an alarm that repeats tells nothing.
    const next = recurrence && !on ? getNextSuchTime(time) : time;
    return enter(state, { recurrence: on, dateTime: next });
  };

const moveToTime =
  (picked: TimeOfDay): Edit =>
  (state) => {
    const { dateTime, recurrence } = state.input;
    const moved = moveToPickedTime(dateTime, picked, recurrence !== undefined);
    const isDayKept = recurrence !== undefined || state.isDayChosen;
    const next = isDayKept
      ? moved
      : rectifySelectedAlarmDateBasedOnUpdatedTime(moved, moved.zoneName ?? '');
    return enter({ ...state, timeOfDay: picked }, { dateTime: next });
  };

const moveToDay =
  (picked: Date): Edit =>
  (state) => {
    const day = moveToPickedDay(state.input.dateTime, picked);
    const dateTime = moveToPickedTime(day, state.timeOfDay, false);
    return enter({ ...state, isDayChosen: true }, { dateTime });
  };

/** What the person has entered, and what is wrong with it. */
export function useAlarmForm(draft: AlarmDraft, defaultTone: AlarmTone | undefined) {
  const [{ state, edits, errors }, setForm] = useState((): FormProgress => {
    const opened = open(draft);
    return { state: opened, edits: [], errors: validateInitialInput(opened.input) };
  });
  const { input } = state;

  function change(edit: Edit, group: ValidationGroup): void {
    setForm((form) => {
      const changed = edit(form.state);
      const found = CHECKS[group](changed.input);
      return {
        state: changed,
        edits: [...form.edits, edit],
        errors: mergeValidationErrors(form.errors, found, group),
      };
    });
  }

  function isRight(checked: FormState): boolean {
    const found = validateInitialInput(checked.input);
    setForm((form) => ({ ...form, state: checked, errors: found }));
    return found.length === 0;
  }

  const repeat = (on: AlarmRecurrence | undefined) =>
    change(repeatOn(on), 'timeAndDateNonRecurring');

  return {
    input,
    errors,
    repeat,

    /** Switching off and on again brings back the days that the form has begun with. */
    canRepeatAsBefore: draft.schedule.recurrence !== undefined,
    switchRepeating: (isOn: boolean) => repeat(isOn ? draft.schedule.recurrence : undefined),

    pickTime: (picked: TimeOfDay) => change(moveToTime(picked), 'timeAndDateNonRecurring'),
    pickDay: (picked: Date) => change(moveToDay(picked), 'timeAndDateNonRecurring'),

    switchSound: (isOn: boolean) =>
      change(
        (present) =>
          enter(present, {
            tone: isOn ? (present.lastTone ?? toToneAsset(undefined, defaultTone)) : undefined,
          }),
        'lightAndTone',
      ),

    chooseTone(chosen: AlarmTone): void {
      const tone = toToneAsset(chosen);
      change((present) => enter({ ...present, lastTone: tone }, { tone }), 'lightAndTone');
    },

    switchLight: (light: boolean) => change((present) => enter(present, { light }), 'lightAndTone'),
    switchSmart: (smart: boolean) => change((present) => enter(present, { smart }), 'lightAndTone'),

    /** Once more before saving: the form may have been open over midnight. */
    check: () => isRight(state),

    /** Whether the person has chosen another time or other days than those that the form began with. */
    hasNewTime: () => !hasSameTime(redo(edits, draft).input, draft.schedule),

    /** Makes the same changes to what the alarm is by now, and shows it. Nothing if that can't be saved. */
    enterInto(newest: AlarmDraft): AlarmFormInput | undefined {
      const entered = redo(edits, newest);
      return isRight(entered) ? entered.input : undefined;
    },
  };
}

export type AlarmForm = ReturnType<typeof useAlarmForm>;
