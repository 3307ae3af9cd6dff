// The buttons of the first generation. New pages use those of `#ui/second-generation`.
export { RivuzeButtonStacked } from './text-buttons/RivuzeButtonStacked';
export {
  RivuzeButtonTextStandard,
  type RivuzeButtonTextStandardProps,
} from './text-buttons/RivuzeButtonTextStandard';
export { RivuzeStandardButton } from './text-buttons/RivuzeStandardButton';
export {
  RivuzeButtonTextTransparent,
  RivuzeTransparentButton,
} from './text-buttons/transparentButtons';

export { AlertIndicatorButton } from './AlertIndicatorButton';
export { RivuzeFilterButton } from './RivuzeFilterButton';
export { RivuzeFooter } from './RivuzeFooter';
export { RivuzeSmallImageButton } from './RivuzeSmallImageButton';

export { RivuzeRadioButton } from './choices/RivuzeRadioButton';
export { type RadioOption, RivuzeRadioPicker } from './choices/RivuzeRadioPicker';
export { RivuzeToggleSwitch, type RivuzeToggleSwitchProps } from './choices/RivuzeToggleSwitch';

export { RivuzePaginationHeaderTabs, RivuzePaginationTabs } from './tabs/paginationTabs';
export { RivuzeScrollTabs, type ScrollTab } from './tabs/RivuzeScrollTabs';
export { RivuzeTextSegmentedControl } from './tabs/RivuzeTextSegmentedControl';
