// The guide's sections, except for the last.

import { View } from 'react-native';

import {
  BlockedPathImage,
  ButtonAlarmOff,
  ButtonBrightness,
  ButtonLight,
  ButtonSleepDetection,
  ButtonSnooze,
  ButtonSunset,
  DeviceOverview,
  DevicePlacement1,
  DevicePlacement2,
  DevicePlacement3,
  DevicePlacement4,
  DevicePos3R,
} from '#bedside/pictures';

import { AccordionCard } from './AccordionCard';
import {
  getString,
  GuideSectionBody,
  guideStyles,
  Illustration,
  NumberedLines,
  Paragraphs,
  Topic,
} from './parts';

/**
 * The heading and the picture's label share one string key, so a new text changes both. There is
 * no card here, and the picture is visible without a press.
 */
export function DeviceOverviewSection() {
  return (
    <View style={guideStyles.section}>
      <Topic heading="qsg_header_device_overview">
        <Illustration picture={DeviceOverview} label="qsg_header_device_overview" />
      </Topic>
    </View>
  );
}

/**
 * Only the first card gets `isExpanded`, so the guide begins with the alarm card open and the
 * others closed, which a test checks. Card titles are passed as text from `getString`, while
 * `Paragraphs`, `Illustration` and the section's title take string keys. The light card has two
 * pictures because the same button does one thing when pressed and another when held.
 */
export function ButtonsSection() {
  return (
    <GuideSectionBody title="qsg_divider_buttons">
      <AccordionCard title={getString('qsg_subheader_alarm_off')} isExpanded>
        <Illustration picture={ButtonAlarmOff} label="qsg_alarm_off_accessibility_text" />
        <Paragraphs texts={['qsg_alarm_off_desc']} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_snooze')}>
        <Illustration picture={ButtonSnooze} />
        <Paragraphs texts={['qsg_snooze_desc_1', 'qsg_snooze_desc_2']} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_general_light')}>
        <Illustration picture={ButtonLight} />
        <Paragraphs texts={['qsg_general_light_desc_1']} />
        <Illustration picture={ButtonBrightness} />
        <Paragraphs texts={['qsg_general_light_desc_2', 'qsg_general_light_desc_3']} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_sunset_light')}>
        <Illustration picture={ButtonSunset} />
        <Paragraphs texts={['qsg_sunset_light_desc_1', 'qsg_sunset_light_desc_2']} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_sleep_detection')}>
        <Illustration picture={ButtonSleepDetection} />
        <Paragraphs
          texts={[
            'qsg_sleep_detection_desc_1',
            'qsg_sleep_detection_desc_2',
            'qsg_sleep_detection_desc_3',
          ]}
        />
      </AccordionCard>
    </GuideSectionBody>
  );
}

/**
 * The introduction stands outside the cards and is visible at once, while the three cards begin
 * closed. Here the text comes before the picture, unlike in the buttons' cards.
 * `ButtonSleepDetection` is also used in the buttons' section, so a change to that picture shows
 * in both places.
 */
export function InterferenceSection() {
  return (
    <GuideSectionBody title="qsg_divider_interference">
      <Paragraphs texts={['qsg_interference_desc']} />
      <AccordionCard title={getString('qsg_subheader_sleeper_detection')}>
        <Paragraphs texts={['qsg_sleeper_detection_desc_1', 'qsg_sleeper_detection_desc_2']} />
        <Illustration picture={DevicePos3R} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_blocked_path')}>
        <Paragraphs texts={['qsg_blocked_path_desc']} />
        <Illustration picture={BlockedPathImage} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_non_sleep_hours')}>
        <Paragraphs texts={['qsg_non_sleep_hours_desc']} />
        <Illustration picture={ButtonSleepDetection} />
      </AccordionCard>
    </GuideSectionBody>
  );
}

/**
 * The order of the rows is the order on the page. `as const` keeps each row a pair of a picture
 * and an exact key; without it, both places would have the same mixed type.
 */
const STEPS = [
  [DevicePlacement1, 'qsg_position_step_1'],
  [DevicePlacement2, 'qsg_position_step_2'],
  [DevicePlacement3, 'qsg_position_step_3'],
  [DevicePlacement4, 'qsg_position_step_4'],
] as const;

/**
 * Draws the steps without cards, so that they can be read in one go. The key of a picture's label
 * is derived from the step's key: `qsg_position_step_1` gives
 * `qsg_position_step_1_accessibility_text`. A new step therefore needs both strings. The step's
 * key is also the React key and has to be unique.
 */
export function PositionSection() {
  return (
    <GuideSectionBody title="qsg_divider_position">
      {STEPS.map(([picture, step]) => (
        <View key={step} style={guideStyles.topic}>
          <Illustration picture={picture} label={`${step}_accessibility_text`} />
          <Paragraphs texts={[step]} />
        </View>
      ))}
    </GuideSectionBody>
  );
}

/**
 * `NumberedLines` gets only the steps, and the sentences around them go to `Paragraphs`. In the
 * second card, the strings 2 to 6 are the five steps, between the plain strings 1 and 7. The
 * number in a key is therefore not the number of a step, and moving a key between the lists
 * changes the steps.
 */
export function SpeakersSection() {
  return (
    <GuideSectionBody title="qsg_divider_brenna">
      <Paragraphs texts={['qsg_brenna_desc']} />
      <AccordionCard title={getString('qsg_subheader_ask_sayra')}>
        <Paragraphs texts={['qsg_ask_sayra_desc_1', 'qsg_ask_sayra_desc_2']} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_brenna_and_orvel_solvy')}>
        <Paragraphs texts={['qsg_brenna_and_orvel_solvy_desc_1']} />
        <NumberedLines
          texts={[
            'qsg_brenna_and_orvel_solvy_desc_2',
            'qsg_brenna_and_orvel_solvy_desc_3',
            'qsg_brenna_and_orvel_solvy_desc_4',
            'qsg_brenna_and_orvel_solvy_desc_5',
            'qsg_brenna_and_orvel_solvy_desc_6',
          ]}
        />
        <Paragraphs texts={['qsg_brenna_and_orvel_solvy_desc_7']} />
      </AccordionCard>
      <AccordionCard title={getString('qsg_subheader_set_up_sayra')}>
        <NumberedLines
          texts={['qsg_set_up_sayra_desc_1', 'qsg_set_up_sayra_desc_2', 'qsg_set_up_sayra_desc_3']}
        />
        <Paragraphs texts={['qsg_set_up_sayra_desc_4']} />
      </AccordionCard>
    </GuideSectionBody>
  );
}
