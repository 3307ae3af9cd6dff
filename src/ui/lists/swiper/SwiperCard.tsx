import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeCard } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

export interface SwiperCardLook {
  /**
   * The style of the white card, which has no padding of its own. All cards are as high as the
   * highest.
   */
  cardStyle?: StyleProp<ViewStyle>;
  /** The style of the view around a card and its bottom text. */
  cardContainerStyle?: StyleProp<ViewStyle>;
  /** Whether to use a stronger shadow, for cards on the feed's colored background. */
  addCustomCardShadow?: boolean;
}

interface SwiperCardProps extends SwiperCardLook {
  place: ViewStyle;
  /**
   * The text below the card. An empty one keeps its line, so that the card is as high as its
   * neighbors.
   */
  bottomText?: string;
  children: ReactNode;
}

export function SwiperCard({ place, bottomText, children, ...look }: SwiperCardProps) {
  return (
    <View style={[look.cardContainerStyle, place]}>
      <RivuzeCard style={[styles.card, look.addCustomCardShadow && rivuzeShadowsV2.shadow200]}>
        <View style={[styles.content, look.cardStyle]}>{children}</View>
      </RivuzeCard>
      {bottomText !== undefined && (
        <RivuzeText numberOfLines={1} style={styles.bottomText}>
          {bottomText}
        </RivuzeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, padding: 0 },
  // The content is clipped here, because on the card itself, iOS would also clip the shadow.
  content: { flexGrow: 1, borderRadius: cornerRadius - 1, overflow: 'hidden' },
  bottomText: {
    ...rivuzeFontsV2.small,
    minHeight: rivuzeFontsV2.small.lineHeight,
    marginTop: rivuzeSpacing.small,
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
});
