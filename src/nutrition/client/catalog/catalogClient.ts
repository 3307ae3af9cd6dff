import type { BrowsePage, FilterParam } from '#programs/base';
import { BrowsePage as BrowsePageSchema } from '#programs/schemas';

import { retriableExecution } from '../requests/retriableExecution';

/** The catalog of recipes, page by page. */
export const catalogClient = {
  /** The recipe list is "RecipesBrowse". The token is that of the page before, with its filters. */
  loadPage: (
    pageId: string,
    filterParams?: readonly FilterParam[],
    paginationToken?: string,
  ): Promise<BrowsePage> =>
    retriableExecution(
      {
        methodName: 'loadPage',
        requestMethod: 'POST',
        host: 'programCatalogHost',
        path: '/v1/catalog/map/loadPage',
        queryParams: { pageId, version: '2' },
        requestBody: { filterParams, paginationToken },
      },
      BrowsePageSchema,
    ),
};
