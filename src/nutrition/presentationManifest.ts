import type { PresentationManifest } from '#presentation/client';

const nutritionSchemaMap = { Nutrition: 2 };

/**
 * Nutrition's records for the presentation client. Only `feed` reads them: the client draws none.
 */
export const nutritionPresentationManifest: PresentationManifest = {
  name: 'Nutrition',
  schemaVersionMap: nutritionSchemaMap,
  getPrefetchRequest: () => ({
    pageSlotMappings: { Nutrition: ['nutrition'] },
    requestContext: {},
  }),
};
