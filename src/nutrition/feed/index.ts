export { getRecommendedRecipesCarousel } from './getRecommendedRecipesCarousel';
