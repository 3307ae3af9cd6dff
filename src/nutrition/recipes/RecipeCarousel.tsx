import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { ContentCarousel } from '#programs/cards';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

type CatalogProps = ComponentProps<typeof ContentCarousel>;

/** The props that all carousels of recipes share. */
export interface RecipeCarouselProps extends Pick<
  CatalogProps,
  | 'carouselLocation'
  | 'hideCarouselCardBookmarks'
  | 'carouselCardOnPressOverride'
  | 'carouselCardOnPressAdditionalAction'
> {
  title?: string;
  titleStyleOverride?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
}

type OwnProps = Pick<
  CatalogProps,
  'carouselName' | 'filterParams' | 'noBottomMargin' | 'failsQuietly'
> & {
  /** A header that replaces the plain title. */
  header?: ReactNode;
  /** Content below the cards. */
  children?: ReactNode;
};

/**
 * A carousel of the catalog's recipes that match the filters. Without any, the title is hidden too.
 */
export function RecipeCarousel({
  titleStyleOverride,
  backgroundStyle,
  header,
  children,
  ...props
}: RecipeCarouselProps & OwnProps) {
  const styledTitle = props.title && titleStyleOverride && (
    <View style={styles.title}>
      <RivuzeText role="heading" aria-level={2} style={titleStyleOverride}>
        {props.title}
      </RivuzeText>
    </View>
  );

  return (
    <View style={backgroundStyle}>
      <ContentCarousel
        {...props}
        header={styledTitle || header}
        contentDomains={['NUTRITION']}
        contentTypes={['RECIPE']}
        contentContainerStyleOverride={backgroundStyle}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ title: { paddingTop: rivuzeSpacing.medium } });
