// Explanations of tone: blocks for the pages that introduce it, cards, and links to learn more.

export { PuzzledPeople } from './blocks/fillers';
export { ToneAndPrivacy } from './blocks/ToneAndPrivacy';
export { ToneInDailyLife } from './blocks/ToneInDailyLife';
export { UnderstandingYourResults } from './blocks/UnderstandingYourResults';

export {
  preloadVBMEducationCarouselVisibility,
  RelatedLabs,
  VBMEducationCarousel,
} from './carousels';
export { educationLessons } from './lessons';

export { navigateToBandGuide } from './navigateToBandGuide';
export { navigateToLearnAboutPrivacyWithUrl } from './privacy';
