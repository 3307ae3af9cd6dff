/*
 * Sets out the page headers and section headers with short titles, a long title, and buttons on
 * the left or the right. The pieces used more than once are made at module level and placed in
 * several headers. SectionWithOptions is the one part with state, which it shows in its own label.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';

import {
  HeaderTakesRoom,
  RivuzeHeaderBackButton,
  RivuzeHeaderChild,
  RivuzeHeaderParent,
  RivuzeOOBEHeader,
  RivuzeSectionHeaderCarousel,
  RivuzeSectionHeaderEmphasized,
  RivuzeSectionHeaderShaded,
  RivuzeSectionHeaderSubtle,
  RivuzeSectionHeaderUnderlined,
} from '#ui/headers';
import { CaretIcon } from '#ui/icons';
import { rivuzeHeaderBackgroundStyle } from '#ui/tokens';

import { Example, Section } from '../parts';

/**
 * Long on purpose, to show how a header copes with a title that may not fit on one line.
 */
const LONG = 'Heart rate while you were asleep during the last four weeks';
const RANGES = ['Last 5', 'Last 10', 'All'];

const tinted = rivuzeHeaderBackgroundStyle.container;
/**
 * An element is only a description, so the same one can stand in several headers, and React mounts
 * a separate button for each place.
 */
const back = <RivuzeHeaderBackButton />;
const next = (
  <Pressable role="button" aria-label="Next">
    <CaretIcon />
  </Pressable>
);

/**
 * The header reports the index of a chosen option through onOptionChanged, and the label looks it
 * up in RANGES. Choosing the first option makes the label end in "Last 5".
 */
function SectionWithOptions() {
  // Must equal the initialOptionIndex passed below, or the label would name another option than
  // the header starts with. Index 2 is "All".
  const [index, setIndex] = useState(2);

  return (
    <Example label={`Shaded, with options: ${RANGES[index]}`} fullWidth>
      <RivuzeSectionHeaderShaded
        title="Progress"
        options={RANGES}
        initialOptionIndex={2}
        onOptionChanged={setIndex}
      />
    </Example>
  );
}

/**
 * The wrapper goes around the section headers too, so its value reaches every header in this room.
 */
export default function HeadersGallery() {
  return (
    <HeaderTakesRoom value>
      <Section title="Page headers">
        <Example label="A tab's first page" fullWidth>
          <RivuzeHeaderParent title="Settings" style={tinted} />
          <RivuzeHeaderParent title="Your plan" subHeader="3 workouts a week" style={tinted} />
        </Example>
        <Example label="The pages below it" fullWidth>
          <RivuzeHeaderChild title="Activity" headerLeft={back} headerRight={next} style={tinted} />
          <RivuzeHeaderChild
            title="Morning run"
            upperCaseTitle={false}
            headerLeft={back}
            style={tinted}
          />
          <RivuzeHeaderChild title={LONG} headerLeft={back} style={tinted} />
          <RivuzeHeaderChild title="Right button only" headerRight={next} style={tinted} />
        </Example>
        <Example label="Set-up" fullWidth>
          <RivuzeOOBEHeader title="Looking for your band" headerLeft={back} />
          <RivuzeOOBEHeader title={LONG} headerRight={next} />
        </Example>
      </Section>

      <Section title="Section headers">
        <Example label="Emphasized" fullWidth>
          <RivuzeSectionHeaderEmphasized title="Workouts" titleSuffix=" (3)" />
          <RivuzeSectionHeaderEmphasized title={LONG} />
        </Example>
        <SectionWithOptions />
        <Example label="Carousel" fullWidth>
          <RivuzeSectionHeaderCarousel title="Notable moments" titleSuffix="4" />
          <RivuzeSectionHeaderCarousel title={LONG} titleSuffix="12" />
        </Example>
        <Example label="Subtle" fullWidth>
          <RivuzeSectionHeaderSubtle title="Earlier this week" />
        </Example>
        <Example label="Underlined" fullWidth>
          <RivuzeSectionHeaderUnderlined title="Your scans" titleSuffix=" (8)" />
        </Example>
      </Section>
    </HeaderTakesRoom>
  );
}
