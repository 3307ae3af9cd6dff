// These exports are for the developer pages. The feed itself loads its cards one by one.

export { default as EducationFeedCard } from './cards/EducationFeedCard';
export { default as FTUEFeedCard } from './cards/FTUEFeedCard';
export {
  getEducationFeedCardsIndexes,
  hasDOUCardBeenShownForLessThanWeek,
  hasToneBeenVisitedMoreThanTwoWeeksAgo,
} from './rules';
