import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeCard } from '#ui/layout';
import { calcCardSize } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

interface ResultCardProps {
  title?: string;
  testID: string;
}

/** The frame that all cards of the results share. */
export function ResultCard({ title, testID, children }: PropsWithChildren<ResultCardProps>) {
  // Leaves room for the edge of the next card, so that people notice it.
  const width = calcCardSize(useSafeWindowDimensions().width) - rivuzeSpacing.medium;
  return (
    <RivuzeCard testID={testID} style={[styles.card, { width }]}>
      {!!title && (
        <RivuzeText role="heading" aria-level={3} style={styles.title}>
          {title}
        </RivuzeText>
      )}
      {children}
    </RivuzeCard>
  );
}

const styles = StyleSheet.create({
  card: { ...rivuzeShadowsV2.shadow200, gap: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.capsExtraLarge, color: rivuzeColorsV2.brandText },
});
