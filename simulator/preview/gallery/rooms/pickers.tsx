/*
 * Shows the pickers for body measures, personal data, wrist, date and time, and plain texts. Each
 * group with state is a component of its own, so a pick renders that group again and not the whole
 * room. The values live in the groups and are passed back to the pickers, while the text pickers
 * get just their options. Nothing is saved: leaving the room resets every pick.
 */
import { useState } from 'react';

import { isAndroid } from '#native';
import type { BodySide, Ethnicity, Sex } from '#platform/health-data';
import {
  defaultHeight,
  defaultWeight,
  RivuzeBandHandSelector,
  RivuzeBirthdatePicker,
  RivuzeBirthYearPicker,
  RivuzeDatePicker,
  RivuzeEthnicityPicker,
  RivuzeGenderPicker,
  RivuzeHeightPicker,
  RivuzeTextPicker,
  RivuzeTimePicker,
  RivuzeWeightPicker,
} from '#ui/pickers';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { Example, Section } from '../parts';

/**
 * The second text picker starts at index 1 of this list, "Move better".
 */
const GOALS = ['Lose fat', 'Move better', 'Gain muscle'];

export default function Pickers() {
  return (
    <>
      <Measures />
      <Person />
      <Wrist />
      <DateAndTime />
      <Section title="Texts">
        <RivuzeTextPicker accessibilityLabel="Goal" options={GOALS} />
        <RivuzeTextPicker
          accessibilityLabel="Second goal"
          options={GOALS}
          initialOptionIndex={1}
          hideArrowButtons
        />
      </Section>
    </>
  );
}

/**
 * Puts two pickers on each value, the second with metric units. Since both get the same value and
 * setter, a pick in one moves the other, which shows whether the conversion between units holds.
 */
function Measures() {
  const [kilograms, setKilograms] = useState(defaultWeight);
  const [meters, setMeters] = useState(defaultHeight);
  const weight = { selectedWeight: kilograms, onWeightPicked: setKilograms };
  const height = { selectedHeight: meters, onHeightPicked: setMeters };

  return (
    <Section title="Weight and height" note="Each pair shares one value.">
      <Example>
        <RivuzeWeightPicker {...weight} showHeaderText />
        <RivuzeWeightPicker {...weight} unitType="metric" />
      </Example>
      <Example>
        <RivuzeHeightPicker {...height} showHeaderText />
        <RivuzeHeightPicker {...height} unitType="metric" />
      </Example>
    </Section>
  );
}

/**
 * Birth date, birth year and sex start undefined, which shows these pickers before anything is
 * picked; ethnicity starts with a value. Birth date and birth year are separate states, so picking
 * a date leaves the year alone.
 */
function Person() {
  const [birthdate, setBirthdate] = useState<Date>();
  const [year, setYear] = useState<number>();
  const [sex, setSex] = useState<Sex>();
  const [ethnicity, setEthnicity] = useState<Ethnicity>('MiddleEasternNorthAfrican');

  return (
    <Section title="Person">
      <Example label="Birth date">
        <RivuzeBirthdatePicker selectedBirthdate={birthdate} onBirthdatePicked={setBirthdate} />
      </Example>
      <RivuzeBirthYearPicker showHeaderText selectedBirthYear={year} onBirthYearPicked={setYear} />
      <RivuzeGenderPicker showHeaderText selectedGender={sex} onGenderPicked={setSex} />
      <RivuzeEthnicityPicker
        showHeaderText
        selectedEthnicity={ethnicity}
        onSelectedEthnicity={setEthnicity}
      />
    </Section>
  );
}

/**
 * Both selectors share one hand and differ in device type, so a choice in either shows on both.
 */
function Wrist() {
  const [hand, setHand] = useState<BodySide>('Left');

  return (
    <Section title="Wrist">
      <RivuzeBandHandSelector deviceType="qzv" selectedHand={hand} onSelect={setHand} />
      <Example label="The band is unknown">
        <RivuzeBandHandSelector deviceType="unknown" selectedHand={hand} onSelect={setHand} />
      </Example>
    </Section>
  );
}

function DateAndTime() {
  // Names the dialog that is asked for, or none. As one value it can't ask for both dialogs at
  // once. The buttons that set it are rendered on Android alone, so elsewhere it stays undefined.
  const [asking, setAsking] = useState<'date' | 'time'>();
  // The function form creates the date once, on the first render, instead of a new one each time.
  const [date, setDate] = useState(() => new Date());
  // Spread into the time picker, so the keys must keep the names of its props. The button pads the
  // minute but not the hour: 7 and 5 would read "7:05".
  const [time, setTime] = useState({ hour: 22, minute: 30 });
  const close = () => setAsking(undefined);

  return (
    <Section title="Date and time" note="Dialogs on Android, in the page on iOS.">
      {isAndroid() && (
        <>
          <RivuzeSecondaryButton
            title={`Start: ${date.toDateString()}`}
            onPress={() => setAsking('date')}
          />
          <RivuzeSecondaryButton
            title={`Bedtime: ${time.hour}:${String(time.minute).padStart(2, '0')}`}
            onPress={() => setAsking('time')}
          />
        </>
      )}
      <RivuzeDatePicker
        accessibilityLabel="Start"
        shouldRenderPicker={asking === 'date'}
        selectedDate={date}
        onDateSelected={(picked) => {
          // Picking must also clear the request; otherwise shouldRenderPicker would stay true
          // after the choice.
          setDate(picked);
          close();
        }}
        onDismiss={close}
      />
      <RivuzeTimePicker
        accessibilityLabel="Bedtime"
        shouldRenderPicker={asking === 'time'}
        {...time}
        onTimeSelected={(picked) => {
          setTime(picked);
          close();
        }}
        onDismiss={close}
      />
    </Section>
  );
}
