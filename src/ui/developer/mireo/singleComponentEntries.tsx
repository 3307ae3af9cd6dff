/*
 * Holds the entries for the spinner, the pagination dots and the example component, each of which
 * needs just one element per page. The variant's props are spread onto that element, and the page
 * adds what stays the same, such as a test ID or a picture.
 */
import { buildSettings } from '#platform/utilities';
import {
  ExampleComponent,
  FillView,
  MireoPagination,
  MireoSpinner,
  type ExampleComponentProps,
  type MireoDebugPageEntry,
  type MireoPaginationProps,
  type MireoSpinnerProps,
} from '#ui/mireo';

import { crossVariants } from './crossVariants';

export const MireoSpinnerDebug: MireoDebugPageEntry<MireoSpinnerProps> = {
  pageName: 'MireoSpinnerDebug',
  Page: (props) => (
    <FillView alignX="center" alignY="center">
      <MireoSpinner {...props} testID="spinner" />
    </FillView>
  ),
  variants: crossVariants(['primary'], ['lg', 'md', 'sm']),
  profilingTimes: [15, 10],
};

/**
 * The index counts from zero: "1/4" has index 0, and "10/10" has index 9, the last of ten dots.
 */
export const MireoPaginationDebug: MireoDebugPageEntry<MireoPaginationProps> = {
  pageName: 'MireoPagination',
  Page: (props) => <MireoPagination {...props} padding={4} testID="pagination" />,
  variants: [
    ['1/4', { activeDotIndex: 0, dotsLength: 4 }],
    ['3/4', { activeDotIndex: 2, dotsLength: 4 }],
    ['5/10', { activeDotIndex: 5, dotsLength: 10 }],
    ['10/10', { activeDotIndex: 9, dotsLength: 10 }],
  ],
  profilingTimes: [15, 10],
};

export const ExampleComponentDebugPage: MireoDebugPageEntry<Omit<ExampleComponentProps, 'image'>> =
  {
    pageName: 'ExampleComponent',
    // The title and picture follow the spread, so they win over a variant's props. The picture's
    // setting is read on render.
    Page: (props) => (
      <ExampleComponent
        {...props}
        title="Some title"
        image={buildSettings.get('mireoExamplePicture')}
      />
    ),
    variants: crossVariants(['primary', 'secondary'], ['sm', 'lg']),
    profilingTimes: [10, 5],
  };
