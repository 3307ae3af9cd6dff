// The current tokens under short names. In `#ui/tokens`, the same names are older sets.
export {
  fontsV2 as fonts,
  preStyleSheetFontStylesV2 as preStyleSheetFontStyles,
  rivuzeColorsV2 as rivuzeColors,
  rivuzeFontsV2 as rivuzeFonts,
  rivuzeShadowsV2 as rivuzeShadows,
  rivuzeSpacing,
} from '#ui/tokens';

export { RivuzeButtonStacked } from './buttons/RivuzeButtonStacked';
export { RivuzeDefaultButton, type RivuzeDefaultButtonProps } from './buttons/RivuzeDefaultButton';
export { RivuzeLinkButton } from './buttons/RivuzeLinkButton';
export { RivuzeSelectableButton } from './buttons/RivuzeSelectableButton';
export {
  RivuzePrimaryButton,
  RivuzePrimaryRoundedButton,
  RivuzeSecondaryButton,
} from './buttons/styledButtons';

export { BinaryFeatureAwareComponent } from './feature-aware/BinaryFeatureAwareComponent';
export { FeatureAwareComponent } from './feature-aware/FeatureAwareComponent';
// Both names are the same hook.
export {
  useFeatureAware as featureAwareTreatment,
  useFeatureAware,
} from './feature-aware/useFeatureAware';
