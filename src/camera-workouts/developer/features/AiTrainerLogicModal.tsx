/*
 * Shows controls for some of the settings in `SEQUENCING_CONFIG`: a slider, switches and pickers
 * for a single digit. Each control reads its value from that shared object when it renders, and
 * reports a change through `onChange` with the cue type and setting name. Nothing is written here,
 * so the owner of `onChange` must store the value and render again for the control to show it.
 */
import { View } from 'react-native';

import { SEQUENCING_CONFIG } from '#camera-workouts/trainer';
import { NativeSlider } from '#native/slider';
import { RivuzeListItemToggle } from '#ui/lists';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';

import { DeveloperRows } from '../rows/DeveloperRows';
import { DeveloperSheet } from '../rows/DeveloperSheet';
import { PickerRow } from '../rows/PickerRow';

/**
 * Cue types are checked against the configuration, but setting names are plain strings. A misspelt
 * name compiles and reads as undefined.
 */
export type CueType = keyof typeof SEQUENCING_CONFIG;
export type ChangeTrainerLogic = (
  value: number | boolean,
  cueType: CueType,
  settingName: string,
) => void;

interface ControlProps {
  cueType: CueType;
  settingName: string;
  onChange: ChangeTrainerLogic;
}

/**
 * The cue type serves as the React key for these, since a setting name occurs twice. A second
 * switch for the same cue type would need another key.
 */
const SWITCHES: readonly [CueType, string][] = [
  ['form_filler', 'avoid_repeating_same_type_in_exercise'],
  ['pace_slow', 'avoid_repeating_same_type_in_exercise'],
  ['set_up', 'avoid_repeating_same_cue'],
  ['rep_counting_cues', 'disable_for_short_exercises'],
];
/**
 * Here the setting name is the key, because all three share one cue type.
 */
const PICKERS: readonly [CueType, string][] = [
  ['form_filler', 'maximum_remaining_rep_count'],
  ['form_filler', 'minimum_required_rep_count'],
  ['form_filler', 'minimum_distance_from_last_cue_of_same_type'],
];
/**
 * The numbers 0 to 9, which limits what a picker can set.
 */
const ONE_DIGIT = Array.from({ length: 10 }, (_, value) => value);

/** Reads the present value of a setting. A running workout reads the same one. */
const readSetting = (cueType: CueType, settingName: string): unknown =>
  Reflect.get(SEQUENCING_CONFIG[cueType], settingName);

/**
 * Turns 'form_filler' into 'form filler' before the capitals are applied, so new settings need no
 * label of their own.
 */
const removeDash = (name: string) => inCapitals(name.replaceAll('_', ' '));
const labelOf = ({ cueType, settingName }: ControlProps) =>
  `${removeDash(cueType)}:\n${removeDash(settingName)}`;

/** A slider with steps of a tenth. */
function FloatSlider({ label, ...props }: ControlProps & { label: string }) {
  const { cueType, settingName, onChange } = props;
  // The slider's steps can carry floating point noise, so a change is rounded to tenths before it
  // is reported: 0.7000001 becomes 7 and then 0.7. The range runs from 0.1 to 2, so the slider
  // can't set 0.
  const value = Number(readSetting(cueType, settingName));
  return (
    <View>
      <RivuzeText>{`${label}: ${value.toFixed(1)}`}</RivuzeText>
      <NativeSlider
        accessibilityLabel={label}
        minimumValue={0.1}
        maximumValue={2}
        step={0.1}
        value={value}
        onValueChange={(next) => onChange(Math.round(next * 10) / 10, cueType, settingName)}
      />
    </View>
  );
}

/**
 * Only an exact `true` shows as on. A setting that is absent shows as off.
 */
const ToggleSwitch = (props: ControlProps) => (
  <RivuzeListItemToggle
    isFlexibleHeight
    name={labelOf(props)}
    value={readSetting(props.cueType, props.settingName) === true}
    onValueChange={(isOn) => props.onChange(isOn, props.cueType, props.settingName)}
  />
);

/**
 * `Number` is needed because `readSetting` returns an unknown value, and the picker compares with
 * numbers.
 */
const NumberPicker = (props: ControlProps) => (
  <PickerRow
    label={labelOf(props)}
    value={Number(readSetting(props.cueType, props.settingName))}
    values={ONE_DIGIT}
    onChoose={(value) => props.onChange(value, props.cueType, props.settingName)}
  />
);

/**
 * The caller decides when the sheet is visible. Changes are passed on one by one as they are made,
 * so closing it neither confirms nor undoes anything.
 */
interface AiTrainerLogicModalProps {
  visible: boolean;
  onClose: () => void;
  onChange: ChangeTrainerLogic;
}

/** Changes the rules by which the trainer's clips are chosen. */
export const AiTrainerLogicModal = ({ visible, onClose, onChange }: AiTrainerLogicModalProps) => (
  <DeveloperSheet
    visible={visible}
    label="Trainer logic"
    closeTestID="dynamicCueSettingsModalCloseButton"
    onClose={onClose}
  >
    <FloatSlider
      label="FC improvement TH"
      cueType="form_confirmation"
      settingName="minimum_severity_improvement_required"
      onChange={onChange}
    />
    <DeveloperRows>
      {SWITCHES.map(([cueType, settingName]) => (
        <ToggleSwitch key={cueType} {...{ cueType, settingName, onChange }} />
      ))}
      {PICKERS.map(([cueType, settingName]) => (
        <NumberPicker key={settingName} {...{ cueType, settingName, onChange }} />
      ))}
    </DeveloperRows>
  </DeveloperSheet>
);
