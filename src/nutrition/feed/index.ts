export {
  getRecommendedRecipesCarousel,
  recallRecommendedRecipes,
} from './widgets/getRecommendedRecipesCarousel';
