// Graphs of a period.
export { BiometricGraph } from './drawing/BiometricGraph';

// Pieces for custom graphs, such as a workout's heart rate.
export { renderBiometricLine } from './drawing/renderBiometricLine';
export { renderHighlightPoint } from './drawing/renderHighlightPoint';

// A few labelled bars.
export { BiometricGenericBarGraph } from './bars/BiometricGenericBarGraph';
export type { GenericBarLabelProps } from './bars/GenericBars';
export { RivuzeGenericBarGraph } from './bars/RivuzeGenericBarGraph';

// Pieces of the pages that show one figure in detail.
export { BiometricDescriptionSection } from './pages/BiometricDescriptionSection';
export {
  BiometricValueSection,
  type BiometricValueSectionProps,
} from './pages/BiometricValueSection';
export {
  type BiometricDetailPageData,
  BivoBiometricDetailPageLayoutWithGraphQueryless,
} from './pages/BivoBiometricDetailPageLayoutWithGraphQueryless';
export { BivoLoadingWrapper } from './pages/BivoLoadingWrapper';
export { createDetailPagePageErrorType } from './pages/createDetailPagePageErrorType';
export { TextBoldable } from './pages/TextBoldable';

// The graph in which a person edits a night.
export { calculateEditableHypnogramWidth } from './hypnogram/measures';
export {
  type GrabberInterval,
  RivuzeEditableHypnogramClass,
} from './hypnogram/RivuzeEditableHypnogramClass';

// Durations as screen readers say them.
export { createDurationInHoursAndMinutesAccessibilityLabel } from './createDurationInHoursAndMinutesAccessibilityLabel';
