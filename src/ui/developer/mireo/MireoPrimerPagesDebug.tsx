/*
 * Shows the kit's primer pages with sample texts, pictures and gradients, once as a series and
 * once as a single page. The variants differ in a count alone, which cuts the sample list to
 * length.
 */
import { buildSettings } from '#platform/utilities';
import { MireoPrimerPages, type MireoDebugPageEntry, type MireoPrimerPageData } from '#ui/mireo';

/**
 * A function rather than a constant, so the picture settings are read when the page renders and
 * not when the module loads.
 */
const createSamplePages = (): MireoPrimerPageData[] => [
  {
    title: 'Get ready to reach your fitness goals',
    subTitle: 'We’ll create a fitness plan built just for your unique goals and needs.',
    image: buildSettings.get('mireoFitnessPrimerPicture'),
    colorMode: 'dark',
    gradient: [
      ['#5497B6', 55, 0],
      ['#5497B6', 70, 1],
      ['#0D3C52', 100, 1],
    ],
    backgroundColor: '#5497B6',
  },
  {
    title: 'Welcome to Orvel',
    subTitle:
      'When it comes to your health, there’s no one-size-fits-all solution. Let’s start with a few questions to better understand your needs.',
    image: buildSettings.get('mireoWelcomePrimerPicture'),
    colorMode: 'dark',
    gradient: [
      ['#16223a', 55, 0],
      ['#0d1422', 70, 1],
      ['#080c15', 100, 1],
    ],
    backgroundColor: '#16223a',
  },
];

export const MireoPrimerPagesDebug: MireoDebugPageEntry<{ count: number }> = {
  pageName: 'PrimerPage',
  // Keeps the first pages: a count of 2 gives both samples, and 1 gives just the fitness page.
  Page: ({ count }) => (
    <MireoPrimerPages pages={createSamplePages().slice(0, count)} testID="test-primer" />
  ),
  variants: [
    ['multi pages', { count: 2 }],
    ['single page', { count: 1 }],
  ],
  profilingTimes: [30, 17],
  profilingCount: 25,
};
