import type * as v from 'valibot';

import type { CatalogSchemaVersion } from '#platform/catalog';
import { apiToImplementation, CLOUD_LAB_TAG, ResponseNotOkError } from '#platform/signed-requests';
import {
  buildSettings,
  createCustomError,
  describeError,
  HttpStatusCode,
} from '#platform/utilities';
import type { DetailPage, FilterParam } from '#programs/base';
import {
  ActivitySessionDetailPage,
  BrowsePage,
  CameraWorkoutDetailPage,
  ProgramComponents,
  ProgramComponentsById,
  ProgramDetailComponents,
  RecipeDetailPage,
  SavedListPage,
  WorkoutDetailPage,
} from '#programs/schemas';

// Requests to the catalog. All pages come from one operation, which needs a page's id and version.

const service = [() => buildSettings.get('programCatalogHost'), CLOUD_LAB_TAG] as const;

/** The request for a page that can be filtered. */
export interface CatalogPageRequest {
  filterParams: readonly FilterParam[];
  /** The token of the last page. It's valid for the same filters only. */
  paginationToken?: string;
}

export interface PageQuestion {
  version?: CatalogSchemaVersion;
  contentId?: string;
  revisionId?: string;
  body?: CatalogPageRequest;
}

/**
 * Creates a request for a page. The catalog needs its id and version, and its name is for logs,
 * metrics and errors.
 */
function toCatalogPage<Page>(
  pageName: string,
  pageId: string,
  defaultVersion: CatalogSchemaVersion,
  answer: v.GenericSchema<unknown, Page>,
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
      answer,
      onFailure(error): never {
        throw new CatalogError(describeError(error) || `${pageName}:UNKNOWN_FAILURE`, error);
      },
    },
    ...service,
  );
}

/** Whether the page has failed because the catalog no longer has its content. */
export const isWithdrawn = ({ cause }: Error): boolean =>
  cause instanceof ResponseNotOkError && cause.status === HttpStatusCode.NOT_FOUND;

/** Creates a request for a page with filters. */
function toFilteredPage<Page>(...page: Parameters<typeof toCatalogPage<Page>>) {
  const load = toCatalogPage(...page);
  return (callerId: string, body: CatalogPageRequest, version?: CatalogSchemaVersion) =>
    load(callerId, { body, version });
}

/** Creates a request for a content's page. */
function toContentPage<Page>(...page: Parameters<typeof toCatalogPage<Page>>) {
  const load = toCatalogPage(...page);
  return (callerId: string, contentId: string, revisionId?: string) =>
    load(callerId, { contentId, revisionId });
}

/**
 * Creates a request for the page about a content. The answer needn't name the content, as the
 * caller knows it.
 */
function toDetailPage<Page extends DetailPage>(...page: Parameters<typeof toCatalogPage<Page>>) {
  const load = toContentPage(...page);
  return async (callerId: string, contentId: string, revisionId = ''): Promise<Page> => {
    const answer = await load(callerId, contentId, revisionId);
    const { contentIdentifier: named } = answer;
    return {
      ...answer,
      contentIdentifier: { contentId, revisionId: named.revisionId || revisionId },
    };
  };
}

export const programsWAIBrowseSchemaVersion = 5;
export const workoutWAIBrowseSchemaVersion = 5;

export const getProgramsBrowsePageMAP = toFilteredPage(
  'ProgramsBrowsePageMAP',
  'browsePrograms',
  3,
  BrowsePage,
);
export const getWorkoutBrowsePageMAP = toFilteredPage(
  'WorkoutBrowsePageMAP',
  'browseWorkouts',
  3,
  BrowsePage,
);
export const getSleepSingleBrowsePageMAP = toFilteredPage(
  'SleepSingleBrowsePageMAP',
  'browseSleepSingles',
  2,
  BrowsePage,
);
export const getMindfulnessSingleBrowsePageMAP = toFilteredPage(
  'MindfulnessSingleBrowsePageMAP',
  'browseMindfulnessSingles',
  2,
  BrowsePage,
);
export const getRecipeBrowsePageMAP = toFilteredPage(
  'RecipeBrowsePageMAP',
  'browseRecipes',
  2,
  BrowsePage,
);
/** Loads contents of all kinds for some domains, or those that the filters name by their ids. */
export const getRelatedLabsMAP = toFilteredPage('RelatedLabsMAP', 'RelatedLabs', 2, BrowsePage);
export const getContentCarouselMAP = toFilteredPage(
  'ContentCarouselMAP',
  'ContentCarousels',
  2,
  BrowsePage,
);
/** Loads what the person has saved. */
export const getBookmarksContentCarouselMAP = toFilteredPage(
  'BookmarksContentCarouselMAP',
  'BookmarksContentCarousels',
  2,
  BrowsePage,
);
export const getSavedListPageMAP = toFilteredPage(
  'SavedListPageMAP',
  'SavedList',
  1,
  SavedListPage,
);

/** Loads programs by their ids, each as a filter's type. Unknown programs have no entry. */
export const getBatchProgramComponentsMap = toFilteredPage(
  'BatchProgramComponentsMap',
  'BatchProgramComponents',
  1,
  ProgramComponentsById,
);
export const getProgramComponentsMap = toContentPage(
  'ProgramComponentsMap',
  'ProgramComponents',
  1,
  ProgramComponents,
);

export const getProgramDetailPageMAP = toDetailPage(
  'ProgramDetailPageMAP',
  'ProgramDetail',
  1,
  ProgramDetailComponents,
);
export const getWorkoutDetailPageMAP = toDetailPage(
  'WorkoutDetailPageMAP',
  'WorkoutDetail',
  1,
  WorkoutDetailPage,
);
export const getInteractiveWorkoutDetailPageMAP = toDetailPage(
  'InteractiveWorkoutDetailPageMAP',
  'InteractiveWorkoutDetail',
  1,
  CameraWorkoutDetailPage,
);
export const getCheckInWorkoutDetailPageMAP = toDetailPage(
  'CheckInWorkoutDetailPageMAP',
  'CheckInWorkoutDetail',
  1,
  CameraWorkoutDetailPage,
);
export const getRecipeDetailPageMAP = toDetailPage(
  'RecipeDetailPageMAP',
  'RecipeDetail',
  1,
  RecipeDetailPage,
);
export const getActivitySessionDetailPageInternal = toContentPage(
  'ActivitySessionDetailPageMAP',
  'ActivitySessionDetail',
  1,
  ActivitySessionDetailPage,
);
