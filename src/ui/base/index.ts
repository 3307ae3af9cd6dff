export * from './automation';
export { BinarySmallScreenLayout } from './BinarySmallScreenLayout';
export { extendsBaseProps, type RivuzeBaseProps } from './extendsBaseProps';
export { getTopSafeAreaInset } from './getTopSafeAreaInset';
export { RivuzeBaseComponent } from './RivuzeBaseComponent';
export * from './smallScreens';
export { useReducedMotion } from './useReducedMotion';
export * from './windowDimensions';
