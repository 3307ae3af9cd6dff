export { RivuzeText, type RivuzeTextHandle, type RivuzeTextProps } from './RivuzeText';
