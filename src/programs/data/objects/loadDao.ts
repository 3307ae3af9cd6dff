import type { PageLoad } from './LabDao';

export type LabDaoName =
  | 'browseProgramsDao'
  | 'browseWorkoutsDao'
  | 'browseSleepSinglesDao'
  | 'browseMindfulnessSinglesDao'
  | 'browseRecipesDao'
  | 'relatedLabsDao'
  | 'contentCarouselsDao'
  | 'bookmarksContentCarouselsDao'
  | 'activeExperimentsDao'
  | 'activeProgramComponentsDao'
  | 'completedExperimentsDao'
  | 'completedProgramComponentsDao'
  | 'completedHealthSessionsDao';

/** Loads what it needs first, then it, then its pictures. Only catalog pages take a `PageLoad`. */
export async function loadDao(
  _callerId: string,
  _name: LabDaoName,
  _load?: PageLoad,
): Promise<void> {}
