export { BraskCloseButton, type BraskCloseButtonProps } from './BraskCloseButton';
