export const RivuzeHomePageCohortixTreatments = {
  CONTROL: 'C',
  TREATMENT_1: 'T1',
  TREATMENT_2: 'T2',
} as const;

export type CohortixTreatment =
  (typeof RivuzeHomePageCohortixTreatments)[keyof typeof RivuzeHomePageCohortixTreatments];

/** One experiment of the home page. */
export interface CohortixInfo {
  /** The home page's own name for the experiment. */
  key: string;
  /** The treatment to use when the retriever fails. */
  defaultTreatment: CohortixTreatment;
  /** Each call asks the service again, and records that the account has met the experiment. */
  treatmentRetriever: () => Promise<CohortixTreatment>;
}

/** Treatments by the experiment's key. */
export type TreatmentMap = Map<string, { treatment: CohortixTreatment }>;
