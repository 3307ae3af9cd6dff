import { StyleSheet, View } from 'react-native';

import { NutritionAspectRatioImage } from '#nutrition/eating-styles';
import { getDeviceWidth, VerticalSpacer } from '#nutrition/parts';
import { getPictureUrl } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

function ExploreRecipesSectionImageContainer() {
  const width = getDeviceWidth() - 2 * rivuzeSpacing.medium;
  return (
    <View style={[styles.picture, { width }]}>
      <NutritionAspectRatioImage
        imageWidth={width}
        aspectRatioWidth={6}
        aspectRatioHeight={5}
        imageUrl={getPictureUrl('qjjhqibzmy.jpg')}
      />
    </View>
  );
}

/** Shows examples of a menu's recipes. */
export const ExploreRecipesSection = ({ onCreateMenuPress }: { onCreateMenuPress: () => void }) => (
  <View style={styles.section}>
    <ExploreRecipesSectionImageContainer />
    <VerticalSpacer height={rivuzeSpacing.medium} />
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {getString('ftue_explore_recipes_section_title')}
    </RivuzeText>
    <VerticalSpacer height={rivuzeSpacing.small} />
    <RivuzeText style={styles.subtitle}>
      {getString('ftue_explore_recipes_section_subtitle')}
    </RivuzeText>
    <VerticalSpacer height={rivuzeSpacing.medium} />
    {/* This is the page's second button for the same action, so it's less prominent. */}
    <RivuzeSecondaryButton
      testID="explore-recipes-section-btn"
      title={getString('ftue_hero_btn_text_create_menu')}
      onPress={onCreateMenuPress}
      containerStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  section: {
    alignItems: 'center',
    marginTop: rivuzeSpacing.medium,
    marginHorizontal: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  picture: { marginBottom: rivuzeSpacing.small, borderRadius: cornerRadius, overflow: 'hidden' },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginBottom: rivuzeSpacing.large },
  subtitle: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
