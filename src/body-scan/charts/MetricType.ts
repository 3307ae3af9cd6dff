/** The metrics. Pages and their parameters use these texts too. */
export const MetricType = {
  BodyFat: 'BODY FAT',
  Weight: 'WEIGHT',
  WaistAndHip: 'WAIST AND HIP',
  BMI: 'BMI',
  FFMI: 'FFMI',
  MMP: 'MMP',
} as const;
export type MetricType = (typeof MetricType)[keyof typeof MetricType];
