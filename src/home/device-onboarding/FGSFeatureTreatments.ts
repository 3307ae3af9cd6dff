/** The treatments of the features that the home page and its cards depend on. */
export const FGSFeatureTreatments = {
  CONTROL: 'C',
  TREATMENT_T1: 'T1',
  TREATMENT_T2: 'T2',
  TREATMENT_T3: 'T3',
  TREATMENT_T4: 'T4',
} as const;
