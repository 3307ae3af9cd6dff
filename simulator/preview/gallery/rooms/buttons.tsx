/*
 * Shows the components of #ui/buttons in four sections: text buttons, small buttons, choices and
 * tabs. The sections whose examples change keep their state in components of their own, so a press
 * there renders only that section again. The small buttons need no state and stand directly in the
 * page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_SECOND_MS, sleep } from '#platform/utilities';
import {
  AlertIndicatorButton,
  RivuzeButtonStacked,
  RivuzeButtonTextStandard,
  RivuzeButtonTextTransparent,
  RivuzeFilterButton,
  RivuzeFooter,
  RivuzePaginationHeaderTabs,
  RivuzePaginationTabs,
  RivuzeRadioPicker,
  RivuzeScrollTabs,
  RivuzeSmallImageButton,
  RivuzeStandardButton,
  RivuzeTextSegmentedControl,
  RivuzeToggleSwitch,
  type RivuzeToggleSwitchProps,
  RivuzeTransparentButton,
} from '#ui/buttons';
import { backArrow, forwardArrow, IcoAdd } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing, subjectColors } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * The third name is far longer than the others, which shows how the picker deals with text that
 * may not fit on one line.
 */
const WRISTS = [
  { name: 'Left wrist', value: 'left' },
  { name: 'Right wrist', value: 'right' },
  { name: 'Now the one and now the other, as the day requires', value: 'both' },
];

/**
 * Tabs are selected by their position here, not by id, so a new order changes which one is
 * selected at first. 'featured' names no colour and leaves that choice to the component.
 */
const SUBJECTS = [
  { id: 'featured', tabTitle: 'Featured' },
  { id: 'fitness', tabTitle: 'Fitness', selectedTabColor: subjectColors.activity },
  { id: 'food', tabTitle: 'Nutrition', selectedTabColor: subjectColors.food },
  { id: 'sleep', tabTitle: 'Sleep', selectedTabColor: subjectColors.sleep },
  { id: 'mind', tabTitle: 'Mindfulness', selectedTabColor: subjectColors.mindfulness },
  { id: 'tone', tabTitle: 'Tone', selectedTabColor: subjectColors.tone },
];

/**
 * Takes two calls: answerLate(false) only builds the handler, and the switch's call starts the
 * wait. Its promise yields the answer after one second. Were the promise itself passed, the second
 * would already run from the render.
 */
const answerLate = (answer: boolean) => () => sleep(ONE_SECOND_MS).then(() => answer);

/**
 * Puts a visible name beside a switch and gives the switch the same name for screen readers. name
 * is taken out of the props so that it isn't handed on, and as the rest is spread last, an
 * accessibilityLabel among the props would win.
 */
function Switch({ name, ...props }: RivuzeToggleSwitchProps & { name: string }) {
  return (
    <View style={styles.line}>
      <RivuzeText style={styles.name}>{name}</RivuzeText>
      <RivuzeToggleSwitch accessibilityLabel={name} {...props} />
    </View>
  );
}

function TextButtons() {
  // Counts only the presses that the button lets through its debounce of one second, so quick
  // presses in a row raise it less often than the finger taps.
  const [presses, setPresses] = useState(0);

  // Most buttons here have no onPress, as only their looks matter. The View around the standard
  // and transparent buttons makes them one child of Example, so its gap doesn't add to their own
  // spacing.
  return (
    <Section title="Text buttons">
      <Example label="RivuzeButtonTextStandard">
        <RivuzeButtonTextStandard title="Try again" />
        <RivuzeButtonTextStandard
          title={`Counts once a second: ${presses}`}
          debounceDuration={ONE_SECOND_MS}
          onPress={() => setPresses(presses + 1)}
        />
        <RivuzeButtonTextStandard title="Download all that was ever stored about me" />
        <RivuzeButtonTextStandard title="Send" disabled />
        <RivuzeButtonTextStandard title="Delete everything" allCapsTitle />
      </Example>
      <Example label="RivuzeButtonTextTransparent">
        <RivuzeButtonTextTransparent title="Not now" />
        <RivuzeButtonTextTransparent title="Send again" disabled />
      </Example>
      <Example label="RivuzeStandardButton, RivuzeTransparentButton">
        <View>
          <RivuzeStandardButton>Continue</RivuzeStandardButton>
          <RivuzeStandardButton disabled>Finish</RivuzeStandardButton>
          <RivuzeTransparentButton>Skip</RivuzeTransparentButton>
        </View>
      </Example>
      <Example label="RivuzeButtonStacked">
        <RivuzeButtonStacked actionText="Pair my band" linkText="Maybe later" />
      </Example>
    </Section>
  );
}

function Choices() {
  // Holds the whole option, not its value: the start is an object of WRISTS itself, and the
  // picker's choice is stored as it comes.
  const [wrist, setWrist] = useState(WRISTS[0]);

  // The switches get fixed props and report to nobody, so this component doesn't learn of a
  // change. With beforeValueChange, the pair shows both outcomes of a late answer: true allows the
  // change and false refuses it.
  return (
    <Section title="Choices">
      <Example label="RivuzeToggleSwitch">
        <Switch name="On at first" value />
        <Switch name="Allowed after a second" beforeValueChange={answerLate(true)} />
        <Switch name="Refused after a second" beforeValueChange={answerLate(false)} />
        <Switch name="Loading" value loading />
        <Switch name="Disabled" disabled />
      </Example>
      <Example label="RivuzeRadioPicker">
        <RivuzeRadioPicker
          accessibilityLabel="Wrist"
          options={WRISTS}
          selectedOption={wrist}
          onSelectionChange={setWrist}
        />
      </Example>
    </Section>
  );
}

function Tabs() {
  // Shared by the first three examples: choosing 'Month' also selects 'Recipes' and the third unit
  // of weight. Their option lists must therefore be equally long, three each, or an index could
  // point past the end of one.
  const [index, setIndex] = useState(1);
  // Kept apart from index because SUBJECTS has six tabs, and positions 3 to 5 don't exist in the
  // lists of three. It starts at 1, which is 'Fitness'.
  const [subject, setSubject] = useState(1);

  return (
    <Section title="Tabs">
      <Example label="RivuzePaginationTabs">
        <RivuzePaginationTabs
          options={['Day', 'Week', 'Month']}
          selectedIndex={index}
          onTabSelect={setIndex}
        />
      </Example>
      <Example label="RivuzePaginationHeaderTabs" tinted>
        <RivuzePaginationHeaderTabs
          options={['Programs', 'Sessions', 'Recipes']}
          selectedIndex={index}
          onTabSelect={setIndex}
        />
      </Example>
      <Example label="RivuzeTextSegmentedControl">
        <RivuzeTextSegmentedControl
          options={['Pounds', 'Kilograms', 'Stones and pounds, as at home']}
          selectedIndex={index}
          onOptionIndexSelected={setIndex}
        />
      </Example>
      <Example label="RivuzeScrollTabs" fullWidth>
        <RivuzeScrollTabs
          tabs={SUBJECTS}
          selectedTabIndex={subject}
          onTabPressCallback={setSubject}
        />
      </Example>
    </Section>
  );
}

/**
 * Sets the order of the sections. Each group of small buttons stands in a Row, where they keep
 * their own width and wrap; placed directly in Example, whose children stand in a column, they
 * could be stretched across it.
 */
export default function Buttons() {
  return (
    <>
      <TextButtons />
      <Section title="Small buttons">
        <Example label="RivuzeFilterButton">
          <Row>
            <RivuzeFilterButton title="This week" disableHighlights={false} />
            <RivuzeFilterButton title="Today" displayCaret={false} />
            <RivuzeFilterButton title="June" disabled />
            <RivuzeFilterButton title="From the first of September to the last of December" />
          </Row>
        </Example>
        <Example label="RivuzeSmallImageButton">
          <Row>
            <RivuzeSmallImageButton accessibilityLabel="Previous" imageSource={backArrow} />
            <RivuzeSmallImageButton accessibilityLabel="Next" imageSource={forwardArrow} disabled />
            <RivuzeSmallImageButton accessibilityLabel="Add">
              <IcoAdd />
            </RivuzeSmallImageButton>
          </Row>
        </Example>
        <Example label="AlertIndicatorButton">
          <Row>
            <AlertIndicatorButton onPress={() => {}} />
          </Row>
        </Example>
        <Example label="RivuzeFooter" fullWidth>
          <RivuzeFooter title="See all workouts" />
        </Example>
      </Section>
      <Choices />
      <Tabs />
    </>
  );
}

/**
 * The name takes all the width that the switch leaves, so the switches line up at the end of the
 * line and a long name wraps instead of pushing its switch out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  name: { flex: 1 },
});
