/*
 * Sets the titles and subtitles of carousels and their cards, each with its own font and color
 * from the design tokens. The components share one pattern: an outer view takes the caller's
 * style, and the text inside keeps its fixed look. Callers can therefore move a text but not
 * restyle it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

interface TitleProps {
  title: string;
  /**
   * Meant for margins and other layout. It lands on the surrounding view, and its type has no font
   * properties.
   */
  styleOverride?: StyleProp<ViewStyle>;
}

interface SubtitleProps {
  subtitle: string;
  styleOverride?: StyleProp<ViewStyle>;
}

/** The title above a carousel. */
export const CarouselTitle = ({ title, styleOverride }: TitleProps) => (
  <View style={styleOverride}>
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {title}
    </RivuzeText>
  </View>
);

/**
 * Unlike the title, this has no heading role, so screen readers don't list it among the headings.
 */
export const CarouselSubtitle = ({ subtitle, styleOverride }: SubtitleProps) => (
  <View style={styleOverride}>
    <RivuzeText style={styles.subtitle}>{subtitle}</RivuzeText>
  </View>
);

/** The title of a card. */
export const CarouselCardTitle = ({ title, styleOverride }: TitleProps) => (
  <View style={styleOverride}>
    <RivuzeText style={styles.cardTitle} numberOfLines={2} ellipsizeMode="tail">
      {title}
    </RivuzeText>
  </View>
);

/**
 * Wraps onto as many lines as it needs, whereas a card's title is cut off with an ellipsis after
 * two.
 */
export const CarouselCardSubtitle = ({ subtitle, styleOverride }: SubtitleProps) => (
  <View style={styleOverride}>
    <RivuzeText style={styles.cardSubtitle}>{subtitle}</RivuzeText>
  </View>
);

/** The text on a card without other content. */
export const EmptyCarouselCardSubtitle = ({ subtitle, styleOverride }: SubtitleProps) => (
  <View style={styleOverride}>
    <RivuzeText style={styles.emptyCard}>{subtitle}</RivuzeText>
  </View>
);

/**
 * The font token is spread first in each style, so a color or alignment written after it wins over
 * one from the token.
 */
const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brand700 },
  subtitle: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
  cardTitle: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreDark },
  cardSubtitle: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core800 },
  emptyCard: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
