import type { FilterSet } from '#programs/base';

/** Which page of the catalog to load. */
export interface PageLoad {
  filterParams: FilterSet;
  /** Not the next page, but the first one. */
  fromStart: boolean;
}

/** Loads one kind of the programs' data into the slice. */
export interface LabDao<Load = void> {
  daoId: string;
  /** "WARM" while what the slice holds is fresh. */
  getStatumCacheState: () => 'WARM' | 'COLD';
  /** Does nothing while that is fresh, and joins a load under way. */
  refreshDataFromCloud: (callerId: string, load: Load) => Promise<void>;
  /** The next refresh loads again. */
  clearStatumCache: () => void;
}
