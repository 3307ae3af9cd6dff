export * from './headerHeights';

export {
  RivuzeHeaderBarChild,
  RivuzeHeaderBarParent,
  rivuzeHeaderBarStyles,
} from './bars/headerBars';
export {
  LARGEST_HEADER_TEXT_SCALE,
  RivuzeHeaderChildText,
  RivuzeHeaderParentText,
  RivuzeHeaderSubHeaderText,
} from './bars/headerTexts';
export { RivuzeHeaderBackButton } from './bars/RivuzeHeaderBackButton';
export { shouldShowBackButton } from './shouldShowBackButton';

export {
  RivuzeHeaderChild,
  type RivuzeHeaderChildProps,
  RivuzeHeaderParent,
  type RivuzeHeaderProps,
} from './page/pageHeaders';

export {
  RivuzeSectionHeaderEmphasized,
  RivuzeSectionHeaderSubtle,
  RivuzeSectionHeaderUnderlined,
} from './sections/plainSectionHeaders';
export { RivuzeSectionHeaderCarousel } from './sections/RivuzeSectionHeaderCarousel';
export { RivuzeSectionHeaderShaded } from './sections/RivuzeSectionHeaderShaded';

// The page layouts of `#ui/pages` use these headers.
export { RivuzeOOBEHeader, type RivuzeOOBEHeaderProps } from './onboarding/RivuzeOOBEHeader';
export { HeaderTakesRoom, RivuzeHeaderAnimated } from './page/RivuzeHeaderAnimated';
export { useSlideAway } from './page/useSlideAway';
