/*
 * Builds a complete metric and program from defaults, with the caller's overrides spread last so
 * that they win.
 */
import type { ProgramComponents, ProgramMetric } from '#programs/base';

export const getTestMetric = (overrides?: Partial<ProgramMetric>): ProgramMetric => ({
  key: 'SleepScore',
  title: 'Metric Title',
  description: 'Metric description',
  statistic: 'Average',
  ...overrides,
});

/**
 * The merge is shallow: an override of duration or primaryMetrics replaces the whole default, and
 * an explicit undefined replaces it too. Each call builds new metric objects.
 */
export const getTestProgramComponent = (
  overrides?: Partial<ProgramComponents>,
): ProgramComponents => ({
  contentId: '1',
  revisionId: 'version',
  contentTitle: "Don't Drink Coffee",
  domain: 'SLEEP',
  duration: { value: 7, unit: 'DAY', description: '7 days' },
  adherencePrompt: '',
  collectionType: 'BOOLEAN',
  provider: { name: 'TestName', title: 'with TestName' },
  primaryMetrics: [getTestMetric()],
  secondaryMetrics: [
    getTestMetric({
      key: 'Steps',
      title: 'Secondary Metric',
      description: 'Secondary metric description',
    }),
  ],
  longTermBenefits: { title: '', description: '' },
  isExperimentNew: false,
  ...overrides,
});
