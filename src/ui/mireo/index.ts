// A separate kit with one theme, which has a light and a dark mode. No product page uses it yet.

export { MireoButton, type MireoButtonProps } from './components/MireoButton';
export { MireoComponent } from './components/MireoComponent';
export { MireoIcon } from './components/MireoIcon';
export { MireoPagination, type MireoPaginationProps } from './components/MireoPagination';
export { MireoSelectableButton } from './components/MireoSelectableButton';
export { MireoSelectableButtonGroup } from './components/MireoSelectableButtonGroup';
export { MireoText } from './components/MireoText';
export { Column, Columns, FillView, Stack, Tiles } from './layout/arrangements';
export { Box } from './layout/Box';
export { MireoPageLayout } from './pages/MireoPageLayout';
export type { MireoPrimerPageData } from './pages/MireoPrimerPage';
export { MireoPrimerPages } from './pages/MireoPrimerPages';
export { MireoColorModeWrapper, useColorMode } from './theme/colorMode';
export { theme } from './theme/theme';

// The developer pages use these exports.
export { ExampleComponent, type ExampleComponentProps } from './components/ExampleComponent';
export { allIconNames } from './components/mireoIconMap';
export { MireoSpinner, type MireoSpinnerProps } from './components/MireoSpinner';
export { MireoDebugPage } from './developer/MireoDebugPage';
export type { MireoDebugPageEntry } from './developer/MireoDebugPageEntry';
export { baseColors, colors } from './theme/colors';
export { allInkVariants, allTextSizes, type IconLook, type InkVariant } from './theme/inkThemes';
