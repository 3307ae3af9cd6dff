/*
 * Draws a text button with a fixed look by handing its props and that look to TextButton, which
 * does the layout, the states and the press handling.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { cornerRadius, rivuzeColors, rivuzeFonts, rivuzeSpacing } from '#ui/tokens';

import { TextButton, type TextButtonLook, type TextButtonProps } from './TextButton';

export interface RivuzeStandardButtonProps extends TextButtonProps {
  /** The button's text. */
  children?: ReactNode;
}

/** The oldest button, which has its own margins. */
export const RivuzeStandardButton = memo(function RivuzeStandardButton(
  props: RivuzeStandardButtonProps,
) {
  // The look comes after the spread, so nothing in the props can replace it. Callers change the
  // button through the style props that TextButton lays over it.
  return <TextButton {...props} look={look} />;
});

const look: TextButtonLook = {
  minHeight: rivuzeSpacing.xl,
  pressedBackground: rivuzeColors.brand700,
  pressedText: rivuzeColors.brand300,
  ...StyleSheet.create({
    button: {
      minWidth: 144,
      marginHorizontal: rivuzeSpacing.base,
      marginVertical: rivuzeSpacing.small,
      borderRadius: cornerRadius,
      backgroundColor: rivuzeColors.brand600,
    },
    disabledButton: { backgroundColor: rivuzeColors.core400 },
    text: { ...rivuzeFonts.baseLink, color: rivuzeColors.coreWhite },
  }),
};
