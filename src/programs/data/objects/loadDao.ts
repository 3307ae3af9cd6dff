import {
  bookmarksContentCarouselsDao,
  browseMindfulnessSinglesDao,
  browseProgramsDao,
  browseRecipesDao,
  browseSleepSinglesDao,
  browseWorkoutsDao,
  contentCarouselsDao,
  relatedLabsDao,
} from './catalogPages';
import type { PageLoad } from './createCatalogPageDao';
import type { ManagedDao } from './createManagedDao';
import {
  activeExperimentsDao,
  activeProgramComponentsDao,
  completedExperimentsDao,
  completedHealthSessionsDao,
  completedProgramComponentsDao,
} from './experiments';
import { refreshImages } from './images';
import { isWAIEnabledDao } from './isWAIEnabled';
import { savedCardsDao } from './savedCards';

const catalogPageDaos = {
  browseProgramsDao,
  browseWorkoutsDao,
  browseSleepSinglesDao,
  browseMindfulnessSinglesDao,
  browseRecipesDao,
  relatedLabsDao,
  contentCarouselsDao,
  bookmarksContentCarouselsDao,
};
const managedDaos = {
  activeExperimentsDao,
  activeProgramComponentsDao,
  completedExperimentsDao,
  completedProgramComponentsDao,
  completedHealthSessionsDao,
  savedCardsDao,
};

type CatalogPageDaoName = keyof typeof catalogPageDaos;
type ManagedDaoName = keyof typeof managedDaos;
type LabDaoName = CatalogPageDaoName | ManagedDaoName;

/** Data that has to be loaded first. */
const NEEDS: Partial<Record<LabDaoName, ManagedDao>> = {
  browseProgramsDao: isWAIEnabledDao,
  browseWorkoutsDao: isWAIEnabledDao,
  activeProgramComponentsDao: activeExperimentsDao,
  completedProgramComponentsDao: completedExperimentsDao,
};

const isCatalogPage = (name: LabDaoName): name is CatalogPageDaoName =>
  Object.hasOwn(catalogPageDaos, name);

interface LoadDao {
  (callerId: string, name: CatalogPageDaoName, load: PageLoad): Promise<void>;
  (callerId: string, name: ManagedDaoName): Promise<void>;
}

/** Loads the required data first, then the data itself, and then its pictures. */
export const loadDao: LoadDao = async (callerId: string, name: LabDaoName, load?: PageLoad) => {
  await NEEDS[name]?.refreshDataFromCloud(callerId);
  if (!isCatalogPage(name)) await managedDaos[name].refreshDataFromCloud(callerId);
  else if (load) await catalogPageDaos[name].refreshDataFromCloud(callerId, load);
  await refreshImages();
};
