import { memo } from 'react';
import { StyleSheet } from 'react-native';

import {
  capitals,
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectNumberForMireoLite,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { TextButton, type TextButtonLook, type TextButtonProps } from './TextButton';

export interface RivuzeButtonTextStandardProps extends TextButtonProps {
  title: string;
  /** Whether to write the title in capitals. The lite look never does. */
  allCapsTitle?: boolean;
}

/** A filled button with its parent's width, without margins. */
export const RivuzeButtonTextStandard = memo(function RivuzeButtonTextStandard({
  title,
  allCapsTitle = false,
  ...props
}: RivuzeButtonTextStandardProps) {
  return (
    <TextButton
      {...props}
      look={look}
      accessibilityLabel={props.accessibilityLabel ?? title}
      textStyle={[allCapsTitle && capitals, props.textStyle]}
    >
      {title}
    </TextButton>
  );
});

const HEIGHT = selectNumberForMireoLite(rivuzeSpacing.xl, rivuzeSpacing.xxl);

const look: TextButtonLook = {
  minHeight: HEIGHT,
  pressedBackground: selectV2ColorFromKeyForMireoLite('core800', 'brand700'),
  pressedText: selectV2ColorFromKeyForMireoLite('coreWhite', 'brand300'),
  ...StyleSheet.create({
    button: {
      borderRadius: selectNumberForMireoLite(HEIGHT / 2, cornerRadius),
      backgroundColor: rivuzeColorsV2.brand600,
    },
    disabledButton: { backgroundColor: rivuzeColorsV2.core500 },
    text: { ...rivuzeFontsV2.buttonLinkBase, color: rivuzeColorsV2.coreWhite },
  }),
};
