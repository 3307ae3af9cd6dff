import * as v from 'valibot';

import type { ContentType } from '#platform/catalog';
import { apiToImplementation, CLOUD_LAB_TAG } from '#platform/signed-requests';
import { buildSettings } from '#platform/utilities';
import { Id } from '#programs/schemas';

const PATH = '/v1/catalog/associations';
const service = [() => buildSettings.get('programCatalogHost'), CLOUD_LAB_TAG] as const;

export interface SaveCardRequest {
  contentId: string;
  contentVersion: string;
  contentType: ContentType;
  associationType: 'BOOKMARK';
}

/** Saves a content. If it's saved already, it keeps its association. */
export const saveCard = apiToImplementation(
  {
    method: 'POST',
    name: 'createContentAssociation',
    path: PATH,
    onArgs: (request: SaveCardRequest) => ({ body: JSON.stringify(request) }),
    answer: v.object({ associationId: Id }),
  },
  ...service,
);

/** Removes a saved content. If it's gone already, that's a success. */
export const takeOffCard = apiToImplementation(
  {
    method: 'DELETE',
    name: 'deleteContentAssociation',
    path: `${PATH}/`,
    onArgs: (associationId: string) => ({ path: encodeURIComponent(associationId) }),
  },
  ...service,
);
