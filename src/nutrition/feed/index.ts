export { getRecommendedRecipesCarousel } from './widgets/getRecommendedRecipesCarousel';
