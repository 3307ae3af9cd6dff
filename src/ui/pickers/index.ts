export { RivuzeBandHandSelector } from './profile/RivuzeBandHandSelector';
export { RivuzeBirthdatePicker } from './profile/RivuzeBirthdatePicker';
export { defaultYear } from './profile/birthYears';
export { RivuzeBirthYearPicker } from './profile/RivuzeBirthYearPicker';
export {
  defaultEthnicity,
  getLocalizedEthnicity,
  RivuzeEthnicityPicker,
} from './profile/RivuzeEthnicityPicker';
export { defaultGender, RivuzeGenderPicker } from './profile/RivuzeGenderPicker';
export { defaultHeight, RivuzeHeightPicker } from './profile/RivuzeHeightPicker';
export { defaultWeight, RivuzeWeightPicker } from './profile/RivuzeWeightPicker';

export { RivuzeDatePicker } from './dates/RivuzeDatePicker';
export { RivuzeTimePicker, type TimeOfDay } from './dates/RivuzeTimePicker';
export { RivuzeTextPicker } from './RivuzeTextPicker';
