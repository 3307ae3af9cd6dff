import { homepageDomainMetricRecorder } from '#home/feed';
import { subscribeToPersonChange } from '#platform/authentication';

import { cohortixInfos, domainCohortixInfos } from './cohortixInfos';
import { createTreatmentKeeper } from './createTreatmentKeeper';

export const COHORTIX_TREATMENT_CACHE_KEY = 'homepage_cohortix_treatments';

export const screenTreatments = createTreatmentKeeper(COHORTIX_TREATMENT_CACHE_KEY, cohortixInfos);
const domainTreatments = createTreatmentKeeper('homepage_domain_cohortixs', domainCohortixInfos);

const { recordCounter } = homepageDomainMetricRecorder;

async function clear(): Promise<void> {
  await Promise.all([screenTreatments.forget(), domainTreatments.forget()]);
}

/** Keeps the experiments of the home page as a domain. No operation rejects. */
export const cohortixProvider = {
  /**
   * Call this once, before a screen shows. From then on, a change of person clears what is kept.
   */
  async initialize(): Promise<void> {
    subscribeToPersonChange(() => void clear());
    await Promise.all([screenTreatments.restore(), domainTreatments.restore()]);
    recordCounter('CohortixProviderInitialize', 'Success');
  },

  /** Call this whenever the feed loads. */
  async updateCohortixs(): Promise<void> {
    const isKept = await domainTreatments.update();
    recordCounter('CohortixProviderUpdate', 'Success', Number(isKept));
  },

  /** Forgets all treatments, even those of the screens. Part of a deletion of data. */
  clear,
};
