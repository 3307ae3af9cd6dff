import type { PageLoad } from './LabDao';
import { emptyDao } from './placeholder';

export const browseProgramsDao = emptyDao<PageLoad>('browseProgramsDao');
export const browseWorkoutsDao = emptyDao<PageLoad>('browseWorkoutsDao');
export const browseSleepSinglesDao = emptyDao<PageLoad>('browseSleepSinglesDao');
export const browseMindfulnessSinglesDao = emptyDao<PageLoad>('browseMindfulnessSinglesDao');
export const browseRecipesDao = emptyDao<PageLoad>('browseRecipesDao');
export const relatedLabsDao = emptyDao<PageLoad>('relatedLabsDao');
export const contentCarouselsDao = emptyDao<PageLoad>('contentCarouselsDao');
export const bookmarksContentCarouselsDao = emptyDao<PageLoad>('bookmarksContentCarouselsDao');
