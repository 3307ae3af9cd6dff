import { StyleSheet, View } from 'react-native';

import { getBadgingContext, getString, useLabDomain, type RecipeDetailPage } from '#programs/base';
import { BookmarkBrowseCard, ExperimentMetadataLabel } from '#programs/cards';
import { Attribution, HeroImage } from '#programs/page-parts';
import { DetailsMarkdown } from '#ui/markdown';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AddToGroceryListButton } from './actions/AddToGroceryListButton';
import { AddToMealPlanButton } from './actions/AddToMealPlanButton';
import { useCompleteRecipe } from './completion/useCompleteRecipe';
import { MacronutrientSummary } from './MacronutrientSummary';
import { RECIPE_DETAIL_PAGE_NAME } from './recipePage';
import { RecipeIngredientList } from './sections/RecipeIngredientList';
import { RecipeInstructionList } from './sections/RecipeInstructionList';
import { RecipeSectionList } from './sections/RecipeSectionList';
import { getRecipeString } from './strings';

/** Shows a recipe, from its picture to its nutrition facts. */
export function RecipeDetails({ content }: { content: RecipeDetailPage }) {
  const { contentId, revisionId } = content.contentIdentifier;
  const { provider, duration, servings, ingredientSection, instructionSection } = content;
  const addresses = useLabDomain((lab) => lab.labImageIdsToSrc);
  const ownStatus = useLabDomain(getBadgingContext).get(contentId);
  const { completion, complete } = useCompleteRecipe();
  const isDone = completion === 'done';

  return (
    <View testID="recipe-detail-page">
      <HeroImage
        pageStatus={isDone ? 'Completed' : (ownStatus ?? content.pageStatus)}
        heroImageUrl={addresses.get(content.contentImage ?? '')}
        heroButtonTestID="recipe-hero-btn"
        heroButtonText={
          isDone
            ? getString('ridez_done')
            : (content.customerTriggeredAction?.label ?? getRecipeString('mark_as_done_button'))
        }
        disabled={completion !== 'none'}
        heroButtonOnPress={() => void complete(contentId, revisionId)}
      />
      <View style={styles.content}>
        <View style={styles.titleRow}>
          <RivuzeText role="heading" aria-level={2} style={styles.title}>
            {content.contentTitle}
          </RivuzeText>
          <BookmarkBrowseCard
            contentId={contentId}
            contentType="RECIPE"
            title={content.contentTitle}
            contentVersionId={revisionId}
            pageId={RECIPE_DETAIL_PAGE_NAME}
            testID="recipe-detail-page-bookmark-btn"
            containerStyle={styles.bookmark}
          />
        </View>
        <View style={styles.facts}>
          <ExperimentMetadataLabel
            contentType="RECIPE"
            leftMetadata={duration?.description}
            middleMetadata={servings ? getRecipeString('servings', { count: servings }) : undefined}
          />
        </View>
        {provider && (
          <Attribution
            providerName={provider.name}
            providerLogoAsset={addresses.get(provider.logoAsset ?? '')}
            containerStyle={styles.provider}
          />
        )}
        <View style={styles.buttons}>
          <AddToMealPlanButton content={content} />
          <AddToGroceryListButton ingredientList={content.ingredientList} />
        </View>
        {!!content.description && <DetailsMarkdown>{content.description}</DetailsMarkdown>}
        <MacronutrientSummary macronutrientList={content.macronutrientList} />
        {ingredientSection && <RecipeIngredientList data={ingredientSection} />}
        {instructionSection && <RecipeInstructionList data={instructionSection} />}
        <RecipeSectionList data={content.sectionList} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium, paddingHorizontal: rivuzeSpacing.outsideGutter },
  titleRow: { flexDirection: 'row', gap: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h3, flex: 1, color: rivuzeColorsV2.brandText },
  bookmark: { marginTop: rivuzeSpacing.tiny },
  facts: {
    paddingBottom: rivuzeSpacing.base,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
  },
  provider: { marginBottom: 0 },
  buttons: { gap: rivuzeSpacing.small },
});
