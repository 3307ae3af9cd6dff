import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColors, rivuzeFontsV2 } from '#ui/tokens';

import { PressableFigure } from './PressableFigure';

interface RivuzeHeroCardSecondaryContainerProps {
  contentTitle: string;
  /** The test id. The title has this with "-title". */
  contentTestId?: string;
  accessibilityLabel?: string;
  disableContentTapping?: boolean;
  onPressContent?: () => void;
  edge?: 'leading' | 'trailing';
  children?: ReactNode;
}

/** A title above any content, beside the hero score. */
export function RivuzeHeroCardSecondaryContainer({
  contentTitle,
  contentTestId,
  accessibilityLabel = contentTitle,
  disableContentTapping = false,
  onPressContent,
  edge = 'trailing',
  children,
}: RivuzeHeroCardSecondaryContainerProps) {
  return (
    <PressableFigure
      testID={contentTestId}
      accessibilityLabel={formatAccessible(accessibilityLabel)}
      onPress={disableContentTapping ? undefined : onPressContent}
      style={styles[edge]}
    >
      <RivuzeText
        testID={contentTestId && `${contentTestId}-title`}
        style={[styles.title, edge === 'trailing' && styles.trailingTitle]}
      >
        {contentTitle}
      </RivuzeText>
      {children}
    </PressableFigure>
  );
}

const styles = StyleSheet.create({
  leading: { alignItems: 'flex-start' },
  trailing: { alignItems: 'flex-end' },
  title: { ...rivuzeFontsV2.capsTiny, maxWidth: '100%', color: rivuzeColors.brand700 },
  trailingTitle: { textAlign: 'right' },
});
