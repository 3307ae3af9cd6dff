import type { MemberOf } from './MemberOf';

export const CatalogSchemaVersion = {
  NUMBER_0: 0,
  NUMBER_1: 1,
  NUMBER_2: 2,
  NUMBER_3: 3,
  NUMBER_4: 4,
  NUMBER_5: 5,
  NUMBER_6: 6,
  NUMBER_7: 7,
} as const;
export type CatalogSchemaVersion = MemberOf<typeof CatalogSchemaVersion>;

// The schema versions of the catalog's items, which are the same as the catalog's.
export const GetExperimentCatalogAppItem = { SchemaVersionEnum: CatalogSchemaVersion } as const;
export const GetExperimentCatalogFullItem = { SchemaVersionEnum: CatalogSchemaVersion } as const;
