/*
 * Shows a title and a paragraph with a picture below them that spans the whole window. The wording
 * comes from the string table, while the picture's shape comes from a constant that is spread into
 * the image's props. Nothing is passed in and no state is kept.
 */
import { StyleSheet, View } from 'react-native';

import { getDeviceWidth, VerticalSpacer } from '#nutrition/parts';
import { getPictureUrl } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { NutritionAspectRatioImage } from './NutritionAspectRatioImage';
import { CarouselTitle } from './texts';

/**
 * The keys must match the image's prop names, because the object is spread into them. The two
 * numbers matter as a ratio, not as a size: at a width of 375, 750 to 316 gives a height of 158.
 */
const PICTURE = { aspectRatioWidth: 750, aspectRatioHeight: 316 } as const;

/** The science behind the eating styles. */
export const ExpertTestimonialSection = () => (
  <View style={styles.section}>
    <View style={styles.texts}>
      <CarouselTitle title={getString('backed_by_science_title')} />
      <VerticalSpacer height={rivuzeSpacing.small} />
      <RivuzeText style={styles.paragraph}>{getString('backed_by_science_content')}</RivuzeText>
    </View>
    <NutritionAspectRatioImage
      {...PICTURE}
      imageWidth={getDeviceWidth()}
      imageUrl={getPictureUrl('qqkompkkhx.png')}
    />
  </View>
);

/**
 * The horizontal padding belongs to the texts and not to the section. On the section it would push
 * the picture, which is as wide as the window, out of line.
 */
const styles = StyleSheet.create({
  section: {
    marginTop: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.large,
    backgroundColor: rivuzeColorsV2.core000,
  },
  texts: {
    paddingTop: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.base,
  },
  paragraph: { ...rivuzeFontsV2.paragraphBase, color: rivuzeColorsV2.core800 },
});
