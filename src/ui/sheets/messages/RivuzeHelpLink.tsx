import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RivuzeBottomSheet } from '../card/RivuzeBottomSheet';

interface RivuzeHelpLinkProps {
  text: string;
  /** The sheet's title. */
  title: string;
  children: ReactNode;
  testID?: string;
  buttonStyle?: StyleProp<ViewStyle>;
}

/** A link that opens a sheet with help about one step. */
export function RivuzeHelpLink({ text, title, children, ...button }: RivuzeHelpLinkProps) {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <RivuzeButtonTextTransparent {...button} title={text} onPress={() => setIsOpen(true)} />
      <RivuzeBottomSheet
        visible={isOpen}
        title={title}
        onCloseTouch={() => setIsOpen(false)}
        contentContainerStyleOverride={styles.content}
      >
        {children}
      </RivuzeBottomSheet>
    </>
  );
}

/** Styles for the sheet's texts. */
export const helpTextStyles = StyleSheet.create({
  subheader: {
    ...rivuzeFontsV2.h5,
    marginTop: rivuzeSpacing.small,
    color: rivuzeColorsV2.brandText,
  },
  subtitle: { ...rivuzeFontsV2.base, marginBottom: rivuzeSpacing.base },
});

const styles = StyleSheet.create({ content: { paddingHorizontal: rivuzeSpacing.medium } });
