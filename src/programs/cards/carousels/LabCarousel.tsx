import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface CarouselHeaderProps {
  /** A short line above the title. */
  header?: string;
  title?: string;
  subtitle?: string;
  headerStyleOverride?: StyleProp<ViewStyle>;
  titleTextStyleOverride?: StyleProp<TextStyle>;
}

export function CarouselHeader(props: CarouselHeaderProps) {
  const { header, title, subtitle } = props;
  if (!header && !title && !subtitle) return null;

  return (
    <View style={[styles.header, props.headerStyleOverride]}>
      {!!header && <RivuzeText style={styles.subheader}>{header}</RivuzeText>}
      {!!title && (
        <RivuzeText
          role="heading"
          aria-level={2}
          style={[styles.title, props.titleTextStyleOverride]}
        >
          {title}
        </RivuzeText>
      )}
      {!!subtitle && <RivuzeText style={styles.subtitle}>{subtitle}</RivuzeText>}
    </View>
  );
}

interface LabCarouselProps {
  header?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The background of a row of cards, with the texts above them. */
export const LabCarousel = ({ header, style, children }: LabCarouselProps) => (
  <View testID="lab-carousel-test" style={[styles.carousel, style]}>
    {header}
    {children}
  </View>
);

const styles = StyleSheet.create({
  carousel: { backgroundColor: rivuzeColorsV2.secondaryBackground },
  header: { paddingTop: rivuzeSpacing.medium, paddingHorizontal: rivuzeSpacing.outsideGutter },
  subheader: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  subtitle: {
    ...rivuzeFontsV2.tiny,
    fontFamily: fontsV2.orlen.italic,
    color: rivuzeColorsV2.core800,
  },
});
