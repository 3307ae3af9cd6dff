export { getEatingStyleCarouselTitle } from './getEatingStyleCarouselTitle';
export { PreferredEatingStyleContentCarousel } from './PreferredEatingStyleContentCarousel';
export { QuickAddContentCarousel } from './QuickAddContentCarousel';
export { QUICK_ADD_CAROUSEL_DATA } from './quickAddCarousels';
export { RecommendedRecipesCarousel } from './RecommendedRecipesCarousel';
