import type { LabDao } from './LabDao';

/** Not built yet. */
export const emptyDao = <Load = void>(daoId: string): LabDao<Load> => ({
  daoId,
  getStatumCacheState: () => 'COLD',
  refreshDataFromCloud: () => Promise.resolve(),
  clearStatumCache() {},
});
