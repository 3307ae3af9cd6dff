/*
 * Makes transparent variants of two text buttons by turning the caller's style props into new ones
 * and passing them to the underlying button. Both share one function, so a change to it affects
 * both.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { rivuzeColors, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { hasFixedHeight } from '../measures';
import {
  RivuzeButtonTextStandard,
  type RivuzeButtonTextStandardProps,
} from './RivuzeButtonTextStandard';
import { RivuzeStandardButton, type RivuzeStandardButtonProps } from './RivuzeStandardButton';
import type { TextButtonProps } from './TextButton';

/**
 * Each caller style comes last in its list, so it still wins over the transparent defaults. The
 * disabled style repeats the clear background because TextButton lays its look's disabled
 * background over `buttonStyle`.
 */
function transparentLook(props: TextButtonProps): TextButtonProps {
  return {
    buttonStyle: [
      styles.clear,
      !hasFixedHeight(props.buttonStyle) && styles.height,
      props.buttonStyle,
    ],
    disabledButtonStyle: [styles.clear, props.disabledButtonStyle],
    textStyle: [styles.text, props.textStyle],
    disabledTextStyle: [styles.disabledText, props.disabledTextStyle],
    backgroundUnderlayColor: props.backgroundUnderlayColor ?? rivuzeColorsV2.coreNull,
    textUnderlayColor: props.textUnderlayColor ?? rivuzeColors.selectedLink,
  };
}

export const RivuzeTransparentButton = memo(function RivuzeTransparentButton(
  props: RivuzeStandardButtonProps,
) {
  // The derived props must follow the spread. They already contain the caller's styles, and in the
  // other order a style from the caller would replace the transparent ones entirely.
  return <RivuzeStandardButton {...props} {...transparentLook(props)} />;
});

export const RivuzeButtonTextTransparent = memo(function RivuzeButtonTextTransparent(
  props: RivuzeButtonTextStandardProps,
) {
  return <RivuzeButtonTextStandard {...props} {...transparentLook(props)} />;
});

const styles = StyleSheet.create({
  clear: { backgroundColor: rivuzeColorsV2.coreNull },
  height: { minHeight: rivuzeSpacing.xl },
  // This is the style of all text links.
  text: { ...rivuzeFontsV2.cardLink, color: rivuzeColors.defaultLink },
  disabledText: { color: rivuzeColors.disabledLink },
});
