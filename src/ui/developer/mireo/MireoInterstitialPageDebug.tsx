/*
 * Shows the kit's interstitial page while processing, with or without a checklist, and after
 * success. The checklist is the only part with state: a tick counter that a chain of timeouts
 * raises, and from which the look of each line is derived.
 */
import { useEffect, useState } from 'react';

import { ONE_SECOND_MS } from '#platform/utilities';
import {
  Column,
  Columns,
  MireoIcon,
  MireoPageLayout,
  MireoText,
  Stack,
  type MireoDebugPageEntry,
} from '#ui/mireo';

const LINES = [
  'Creating your super cool workout schedule',
  'Planning weekly check-ins',
  'Scheduling interactive assessments',
  'Calculating potential plan results',
];
/**
 * The tick at which the timer stops. It must not be lower than the number of lines, because the
 * line with index 3 needs a tick of at least 4.
 */
const LAST_TICK = 5;

/** A list that completes one line each second. */
function Checklist() {
  const [ticks, setTicks] = useState(0);

  useEffect(() => {
    // Ends the chain. Otherwise the counter would go on rendering the list each second.
    if (ticks === LAST_TICK) return undefined;
    // Each run sets a single timeout. The new tick runs the effect again, which sets the next one,
    // and the cleanup cancels a pending timeout on unmount.
    const timer = setTimeout(() => setTicks(ticks + 1), ONE_SECOND_MS);
    return () => clearTimeout(timer);
  }, [ticks]);

  return (
    <Stack space={5} paddingX={5}>
      {LINES.map((line, index) => (
        <Columns
          key={line}
          alignX="between"
          alignY="center"
          style={{ opacity: ticks > index ? 1 : 0.5 }}
        >
          <Column width="3/4">
            <MireoText size="title_subtite" testID="text">
              {line}
            </MireoText>
          </Column>
          <Column width="1/4" alignX="right">
            <MireoIcon icon="Check" size="lg" testID="icon" />
          </Column>
        </Columns>
      ))}
    </Stack>
  );
}

interface InterstitialSample {
  title: string;
  variant: 'processing' | 'success';
  showContent?: boolean;
}

/**
 * Without "as const", the variant would widen to string and no longer fit the sample type.
 */
const PROCESSING = { title: 'Loading your results', variant: 'processing' } as const;

export const MireoInterstitialPageDebug: MireoDebugPageEntry<InterstitialSample> = {
  pageName: 'MireoInterstitialPage',
  // Takes showContent out of the props, so that the layout gets just the title and the variant.
  Page: ({ showContent, ...page }) => (
    <MireoPageLayout {...page} testID="test-primer">
      {showContent && <Checklist />}
    </MireoPageLayout>
  ),
  variants: [
    ['processing', PROCESSING],
    ['processing-content', { ...PROCESSING, showContent: true }],
    ['success', { title: "Everything's fine", variant: 'success' }],
  ],
  profilingTimes: [30, 17],
  profilingCount: 25,
};
