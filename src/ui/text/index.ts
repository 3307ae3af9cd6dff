export { allowFontScaling } from './fontScaling';
export { RivuzeText, type RivuzeTextHandle, type RivuzeTextProps } from './RivuzeText';
export { RivuzeTextInput } from './RivuzeTextInput';
