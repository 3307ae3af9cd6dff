export { allowFontScaling } from './fontScaling';
export { RivuzeText, type RivuzeTextHandle, type RivuzeTextProps } from './RivuzeText';
export { RivuzeTextInput } from './RivuzeTextInput';
export { AccessibilityFocus, moveAccessibilityFocus } from './spoken/AccessibilityFocus';
export { announce } from './spoken/announce';
export { Announcement } from './spoken/Announcement';
export { ClockText } from './spoken/ClockText';
export { LiveRegion } from './spoken/LiveRegion';
