import { useState } from 'react';

import { createTimeWindow } from '#platform/relative-time';
import { RivuzePaginationTabs, RivuzeRadioPicker, RivuzeTextSegmentedControl } from '#ui/buttons';
import { RivuzeTimeWindowPicker } from '#ui/calendar';
import type { RingType } from '#ui/numbers';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { DeveloperPage } from '../parts/DeveloperPage';
import { Heading } from '../parts/texts';
import { AnimatedCirclesSection } from './AnimatedCirclesSection';

const OPTIONS = [1, 2, 3].map((number) => ({
  name: `Option ${number}`,
  value: `option${number}`,
  testID: `radioPickerOption${number}`,
}));
const SEGMENTS = ['One', 'Two', 'Three'];

function circlesOf(type: RingType, scores: number[]) {
  return scores.map((innerRingScore) => ({ type, form: 'counter-ring', innerRingScore }) as const);
}

const ACTIVITY_CIRCLES = circlesOf('activity', [75, 150, 200, 400]);
const SLEEP_CIRCLES = circlesOf('sleep', [45, 90]);

export default function ComponentsDemoPage() {
  const [option, setOption] = useState(OPTIONS[1]);
  const [segment, setSegment] = useState(0);
  const [tab, setTab] = useState(0);
  const [timeWindow, setTimeWindow] = useState(() => createTimeWindow('D'));
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const closeSheet = () => setIsSheetOpen(false);

  return (
    <DeveloperPage title="Components">
      <Heading>Radio picker</Heading>
      <RivuzeRadioPicker options={OPTIONS} selectedOption={option} onSelectionChange={setOption} />
      <Heading>Segmented control</Heading>
      <RivuzeTextSegmentedControl
        options={SEGMENTS}
        selectedIndex={segment}
        onOptionIndexSelected={setSegment}
      />
      <Heading>Pagination tabs</Heading>
      <RivuzePaginationTabs options={SEGMENTS} selectedIndex={tab} onTabSelect={setTab} />
      <Heading>Time window</Heading>
      <RivuzeTimeWindowPicker timeWindow={timeWindow} onTimeWindowChanged={setTimeWindow} />
      <Heading>Bottom sheet</Heading>
      <RivuzeSecondaryButton
        title="Toggle bottom sheet"
        onPress={() => setIsSheetOpen(!isSheetOpen)}
      />
      <AnimatedCirclesSection name="activity" circles={ACTIVITY_CIRCLES} />
      <AnimatedCirclesSection name="sleep" circles={SLEEP_CIRCLES} />
      <RivuzeBottomSheetContent
        visible={isSheetOpen}
        headline="A bottom sheet"
        ctaButtonText="Done"
        ctaButtonOnPress={closeSheet}
        onCloseTouch={closeSheet}
      >
        Its content stands between the headline and the button.
      </RivuzeBottomSheetContent>
    </DeveloperPage>
  );
}
