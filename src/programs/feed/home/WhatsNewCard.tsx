import { View } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard, type RivuzeFeedSinglePromoCardProps } from '#home/cards';
import { getString } from '#programs/base';
import { WhatsNewRecipeInspireEveryMeal, WhatsNewSave } from '#programs/pictures';
import { useSafeWindowDimensions } from '#ui/base';

import { whatsNewBookmarksCardKey, whatsNewRecipesCardKey } from './cards';
import { getString as getFeedString } from './strings';

const WHATS_NEW_BOOKMARKS_ASPECT_RATIO = 375 / 209;
const WHATS_NEW_RECIPE_ASPECT_RATIO = 375 / 239;

const RECIPES = {
  headline: 'recipes_headline',
  footer: 'ridez_whats_new_recipes_card_footer',
  Picture: WhatsNewRecipeInspireEveryMeal,
  aspectRatio: WHATS_NEW_RECIPE_ASPECT_RATIO,
  testID: 'recipes-card-id',
  open: () => navigate('MyLabsBrowsePageWrapper', { recipeFilters: [] }),
} as const;

const BOOKMARKS = {
  headline: 'bookmarks_headline',
  footer: 'ridez_whats_new_bookmarks_card_footer',
  Picture: WhatsNewSave,
  aspectRatio: WHATS_NEW_BOOKMARKS_ASPECT_RATIO,
  testID: 'bookmarks-card-id',
  open: () => navigate('MyLabsSavedListIndex'),
} as const;

const NEWS = new Map<string | undefined, typeof RECIPES | typeof BOOKMARKS>([
  [whatsNewRecipesCardKey, RECIPES],
  [whatsNewBookmarksCardKey, BOOKMARKS],
]);

/** Presents new features of the programs' pages. */
export default function WhatsNewCard(props: RivuzeFeedSinglePromoCardProps) {
  const { width } = useSafeWindowDimensions();
  const news = NEWS.get(props.cardKey);
  if (!news) return null;

  const { Picture, aspectRatio } = news;
  return (
    <RivuzeFeedSinglePromoCard
      {...props}
      testID="whats-new-card-id"
      headerText={getString('ridez_whats_new_card_header')}
      contentHeadlineText={getFeedString(news.headline)}
      footerLinkText={getString(news.footer)}
      onPress={news.open}
    >
      <View testID={news.testID}>
        <Picture width={width} height={width / aspectRatio} />
      </View>
    </RivuzeFeedSinglePromoCard>
  );
}
