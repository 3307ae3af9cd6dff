import type { PresentationManifest } from '#presentation/client';

const nutritionSchemaMap = { Nutrition: 2 };

/** Its records are read in `feed` alone: the client draws none of them. */
export const nutritionPresentationManifest: PresentationManifest = {
  name: 'Nutrition',
  schemaVersionMap: nutritionSchemaMap,
  getPrefetchRequest: () => ({
    pageSlotMappings: { Nutrition: ['nutrition'] },
    requestContext: {},
  }),
};
