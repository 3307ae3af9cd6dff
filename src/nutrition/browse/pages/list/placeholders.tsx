// Placeholders for recipes that aren't there.

import { StyleSheet, View } from 'react-native';

import { NutritionMenuEmpty168 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { range } from '#platform/utilities';
import { ContentCardSkeleton } from '#programs/cards';
import { PageMessage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export const LoadingRecipes = () => (
  <View style={styles.cards}>
    {range(0, 3).map((place) => (
      <View key={place} aria-hidden={place > 0}>
        <ContentCardSkeleton />
      </View>
    ))}
  </View>
);

export const NoRecipes = () => (
  <PageMessage
    picture={NutritionMenuEmpty168}
    title={getString('recipes_browse_empty_title')}
    text={getString('recipes_browse_empty_text')}
  />
);

/** The message after the last recipe, when further ones couldn't be loaded. */
export const MoreRecipesError = ({ onTryAgain }: { onTryAgain: () => void }) => (
  <LiveRegion role="alert" style={styles.end}>
    <RivuzeText style={styles.message}>{getString('recipes_browse_more_failed')}</RivuzeText>
    <RivuzeLinkButton text={commonStrings.getString('try_again')} onPress={onTryAgain} />
  </LiveRegion>
);

const styles = StyleSheet.create({
  cards: {
    gap: rivuzeSpacing.large,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.medium,
  },
  end: { alignItems: 'center', gap: rivuzeSpacing.small, padding: rivuzeSpacing.medium },
  message: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
});
