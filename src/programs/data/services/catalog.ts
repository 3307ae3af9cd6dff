import type { CatalogSchemaVersion } from '#platform/catalog';
import { apiToImplementation, CLOUD_LAB_TAG } from '#platform/signed-requests';
import { buildSettings, createCustomError, describeError } from '#platform/utilities';
import type {
  ActivitySessionDetailPage,
  BrowsePage,
  CameraWorkoutDetailPage,
  FilterParam,
  ProgramComponents,
  ProgramDetailComponents,
  RecipeDetailPage,
  SavedListPage,
  WorkoutDetailPage,
} from '#programs/base';

import { unchecked } from './unchecked';

// All pages of the catalog come from one operation, which is asked for a page's id and version.

const service = [() => buildSettings.get('programCatalogHost'), CLOUD_LAB_TAG] as const;

/** What a page that can be filtered is asked for. */
export interface CatalogPageRequest {
  filterParams: readonly FilterParam[];
  /** Of the page before. It serves the filters that it came with. */
  paginationToken?: string;
}

export interface PageQuestion {
  version?: CatalogSchemaVersion;
  contentId?: string;
  revisionId?: string;
  body?: CatalogPageRequest;
}

/** The catalog knows the page by its id and version; its name is in logs, metrics and errors. */
function toCatalogPage<Page>(
  pageName: string,
  pageId: string,
  defaultVersion: CatalogSchemaVersion,
) {
  const CatalogError = createCustomError(`CatalogService:${pageName}`);
  return apiToImplementation(
    {
      method: 'POST',
      name: `get${pageName}`,
      path: '/v1/catalog/map/loadPage',
      onArgs({ version = defaultVersion, contentId, revisionId, body }: PageQuestion) {
        const place = [
          `?pageId=${pageId}&version=${version}`,
          contentId && `&contentId=${encodeURIComponent(contentId)}`,
          revisionId && `&revisionId=${encodeURIComponent(revisionId)}`,
        ];
        return {
          path: place.filter(Boolean).join(''),
          ...(body && { body: JSON.stringify(body) }),
        };
      },
      answer: unchecked<Page>(),
      onFailure(error): never {
        throw new CatalogError(describeError(error) || `${pageName}:UNKNOWN_FAILURE`);
      },
    },
    ...service,
  );
}

/** One that is asked for with filters. */
function toFilteredPage<Page>(name: string, pageId: string, defaultVersion: CatalogSchemaVersion) {
  const load = toCatalogPage<Page>(name, pageId, defaultVersion);
  return (callerId: string, body: CatalogPageRequest, version?: CatalogSchemaVersion) =>
    load(callerId, { body, version });
}

/** One that shows a content. */
function toContentPage<Page>(name: string, pageId: string, defaultVersion: CatalogSchemaVersion) {
  const load = toCatalogPage<Page>(name, pageId, defaultVersion);
  return (callerId: string, contentId: string, revisionId?: string) =>
    load(callerId, { contentId, revisionId });
}

export const programsWAIBrowseSchemaVersion = 5;
export const workoutWAIBrowseSchemaVersion = 5;

export const getProgramsBrowsePageMAP = toFilteredPage<BrowsePage>(
  'ProgramsBrowsePageMAP',
  'ProgramsBrowse',
  3,
);
export const getWorkoutBrowsePageMAP = toFilteredPage<BrowsePage>(
  'WorkoutBrowsePageMAP',
  'WorkoutsBrowse',
  3,
);
export const getSleepSingleBrowsePageMAP = toFilteredPage<BrowsePage>(
  'SleepSingleBrowsePageMAP',
  'SleepSinglesBrowse',
  2,
);
export const getMindfulnessSingleBrowsePageMAP = toFilteredPage<BrowsePage>(
  'MindfulnessSingleBrowsePageMAP',
  'MindfulnessSinglesBrowse',
  2,
);
export const getRecipeBrowsePageMAP = toFilteredPage<BrowsePage>(
  'RecipeBrowsePageMAP',
  'RecipesBrowse',
  2,
);
/** Contents of all kinds for some domains, or those that the filters name by their ids. */
export const getRelatedLabsMAP = toFilteredPage<BrowsePage>('RelatedLabsMAP', 'RelatedLabs', 2);
export const getContentCarouselMAP = toFilteredPage<BrowsePage>(
  'ContentCarouselMAP',
  'ContentCarousels',
  2,
);
/** What the person has saved. */
export const getBookmarksContentCarouselMAP = toFilteredPage<BrowsePage>(
  'BookmarksContentCarouselMAP',
  'BookmarksContentCarousels',
  2,
);
export const getSavedListPageMAP = toFilteredPage<SavedListPage>(
  'SavedListPageMAP',
  'SavedList',
  1,
);

/** By their ids, each as a filter's type. A program that the catalog doesn't know has no entry. */
export const getBatchProgramComponentsMap = toFilteredPage<Record<string, ProgramComponents>>(
  'BatchProgramComponentsMap',
  'BatchProgramComponents',
  1,
);
export const getProgramComponentsMap = toContentPage<ProgramComponents>(
  'ProgramComponentsMap',
  'ProgramComponents',
  1,
);

export const getProgramDetailPageMAP = toContentPage<ProgramDetailComponents>(
  'ProgramDetailPageMAP',
  'ProgramDetail',
  1,
);
export const getWorkoutDetailPageMAP = toContentPage<WorkoutDetailPage>(
  'WorkoutDetailPageMAP',
  'WorkoutDetail',
  1,
);
export const getInteractiveWorkoutDetailPageMAP = toContentPage<CameraWorkoutDetailPage>(
  'InteractiveWorkoutDetailPageMAP',
  'InteractiveWorkoutDetail',
  1,
);
export const getCheckInWorkoutDetailPageMAP = toContentPage<CameraWorkoutDetailPage>(
  'CheckInWorkoutDetailPageMAP',
  'CheckInWorkoutDetail',
  1,
);
export const getRecipeDetailPageMAP = toContentPage<RecipeDetailPage>(
  'RecipeDetailPageMAP',
  'RecipeDetail',
  1,
);
export const getActivitySessionDetailPageInternal = toContentPage<ActivitySessionDetailPage>(
  'ActivitySessionDetailPageMAP',
  'ActivitySessionDetail',
  1,
);
