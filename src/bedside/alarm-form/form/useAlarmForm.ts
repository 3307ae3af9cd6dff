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
  /** The last tone, which comes back when the sound is switched on again. */
  lastTone: AlarmFormInput['tone'];
  isDayChosen: boolean;
  /** The time as it was picked. On a day on which the clock skips it, `dateTime` shows another. */
  timeOfDay: TimeOfDay;
}

/** A change that the person makes. It can be repeated on another state of the same alarm. */
type Edit = (state: FormState) => FormState;

interface FormProgress {
  state: FormState;
  /** All changes that led to this state, and the values that they are about. */
  edits: readonly { edit: Edit; group: ValidationGroup }[];
  errors: readonly ValidationErrorKey[];
}

function open(draft: AlarmDraft): FormState {
  const input = toFormInput(draft);
  const { dateTime, recurrence } = input;
  // An alarm rings the next time that the clock shows its time, unless somebody has chosen a day.
  const isDayChosen = !recurrence && dateTime > getNextSuchTime(dateTime);
  return { input, lastTone: input.tone, isDayChosen, timeOfDay: dateTime };
}

const enter = (state: FormState, changes: Partial<AlarmFormInput>): FormState => ({
  ...state,
  input: { ...state.input, ...changes },
});

const repeatOn =
  (on: AlarmRecurrence | undefined): Edit =>
  (state) => {
    const { dateTime, recurrence } = state.input;
    const time = moveToPickedTime(dateTime, state.timeOfDay, Boolean(recurrence ?? on));
    if (!recurrence || on) return enter(state, { recurrence: on, dateTime: time });
    // The stored day of a repeating alarm has no meaning, so it rings at the next such time.
    const next = getNextSuchTime(time);
    return enter({ ...state, isDayChosen: false }, { recurrence: on, dateTime: next });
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

/** The values that the person has entered, with their errors. */
export function useAlarmForm(draft: AlarmDraft, defaultTone: AlarmTone | undefined) {
  const [{ state, edits, errors }, setForm] = useState((): FormProgress => {
    const opened = open(draft);
    return { state: opened, edits: [], errors: validateInitialInput(opened.input) };
  });
  const { input } = state;
  const isToRing =
    edits.length === 0 || edits.some(({ group }) => group === 'timeAndDateNonRecurring');

  function change(edit: Edit, group: ValidationGroup): void {
    setForm((form) => {
      const changed = edit(form.state);
      const found = CHECKS[group](changed.input);
      return {
        state: changed,
        edits: [...form.edits, { edit, group }],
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

    /** Whether switching the repeat off and on again brings back the first days. */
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

    /** Checks the values again before saving, because the form may have been open over midnight. */
    check: () => isRight(state),

    /**
     * Whether the alarm has to ring, even if it was off. People who choose its time or days want
     * that, and so do those who save it as it is. A change of the sound alone leaves it off.
     */
    isToRing,
    staysOff: draft.isOff && !isToRing,

    /**
     * Repeats the person's changes on the alarm's present state, and shows it. Undefined if that
     * can't be saved.
     */
    enterInto(newest: AlarmDraft): AlarmFormInput | undefined {
      const opened = open(newest);
      // Once its time has passed today, an alarm for tomorrow looks as if nobody had chosen a day.
      const isUnmoved = opened.input.dateTime.hasSame(toFormInput(draft).dateTime, 'day');
      const isDayChosen = opened.isDayChosen || (isUnmoved && state.isDayChosen);
      const entered = edits.reduce((form, { edit }) => edit(form), { ...opened, isDayChosen });
      return isRight(entered) ? entered.input : undefined;
    },
  };
}

export type AlarmForm = ReturnType<typeof useAlarmForm>;
