/*
 * Shows the hypnogram with a full night, with one stage in front, with a gap, with no data, and as
 * a bare drawing. The nights are written as short texts, which intervalsOf turns into intervals
 * that follow each other without a break. All times count in minutes from one bedtime shortly
 * before today's midnight, so intervals and blips line up.
 */
import { DateTime } from 'luxon';

import { useSafeWindowDimensions } from '#ui/base';
import {
  type HypnogramInterval,
  type HypnogramStage,
  RivuzeHypnogram,
  RivuzeHypnogramClass,
} from '#ui/biometrics';
import { rivuzeColorsV2 as colors, rivuzeSpacing } from '#ui/tokens';

import { Example, Section } from '../parts';

/**
 * Shared by STAGES and TWO_STAGES, so a change shows in both.
 */
const WAKE: HypnogramStage = {
  stage: 'Wake',
  title: 'Awake',
  popoverTitle: 'Disturbance',
  popoverTitleAlts: ['Time to fall asleep', 'Awake in bed'],
  intervalColor: colors.tropical300,
  blipColor: colors.tropical300,
  muteColor: colors.core600,
};

/**
 * The stage keys must match the words used in the night texts, including their capitals.
 */
const STAGES: HypnogramStage[] = [
  WAKE,
  { stage: 'REM', title: 'REM', popoverTitle: 'REM sleep', intervalColor: colors.space500 },
  { stage: 'Light', title: 'Light', popoverTitle: 'Light sleep', intervalColor: colors.space300 },
  { stage: 'Deep', title: 'Deep', popoverTitle: 'Deep sleep', intervalColor: colors.space400 },
];

const TWO_STAGES = [WAKE, { stage: 'Asleep', title: 'Asleep', intervalColor: colors.space400 }];

/**
 * Puts REM in front by giving the other stages the same grey. muteColor is reset to undefined
 * because the spread would otherwise carry over the one that WAKE has.
 */
const ONLY_REM = STAGES.map((stage) =>
  stage.stage === 'REM'
    ? stage
    : { ...stage, intervalColor: colors.core500, blipColor: colors.core500, muteColor: undefined },
);

function interval(stage: string, start: number, end: number): HypnogramInterval {
  // 52 minutes before midnight is 23:08 on the day before.
  const bedtime = DateTime.now().startOf('day').minus({ minutes: 52 });
  const after = (minutes: number) => bedtime.plus({ minutes }).toISO();
  return { stage, startTime: after(start), endTime: after(end) };
}

/**
 * Reads a night from words: "Light 30, Deep 50" is half an hour of light sleep, and then fifty
 * minutes of deep sleep.
 */
function intervalsOf(story: string): HypnogramInterval[] {
  // Running total of minutes. "Light 30, Deep 50" gives Light from 0 to 30 and Deep from 30 to 80.
  let minute = 0;
  // Steps must be parted by a comma and one space, and each needs its length: a missing number
  // makes minute NaN, which spoils that step's end and all later steps.
  return story.split(', ').map((step) => {
    const [stage = '', length] = step.split(' ');
    const start = minute;
    minute += Number(length);
    return interval(stage, start, minute);
  });
}

export default function Biometrics() {
  // The bare drawing needs its width in numbers. It stands inside the section, so the gutters on
  // both sides are taken off.
  const width = useSafeWindowDimensions().width - 2 * rivuzeSpacing.outsideGutter;
  // The steps add up to 443 minutes, so the night ends at 06:31. Both blips fall within light
  // sleep: minute 110 in the stretch from 94 to 128, and minute 245 in the one from 224 to 270.
  const night = {
    intervals: intervalsOf(
      'Wake 12, Light 30, Deep 52, Light 34, REM 22, Light 40, Deep 34, Light 46, REM 36, Wake 8, Light 46, REM 46, Light 30, Wake 7',
    ),
    blips: [interval('Wake', 110, 112), interval('Wake', 245, 246)],
  };

  // In the third example, 'Unknown' is no stage of TWO_STAGES; that leaves the gap from minute 205
  // to 245.
  return (
    <Section title="Hypnogram" note="Touch a stage, or go through them with the arrow keys.">
      <Example label="A night" fullWidth>
        <RivuzeHypnogram data={night} stages={STAGES} />
      </Example>
      <Example label="One stage in front" fullWidth>
        <RivuzeHypnogram data={night} stages={ONLY_REM} recommendationText="Usual: 90-120 min" />
      </Example>
      <Example label="Without stages, and with a gap" fullWidth>
        <RivuzeHypnogram
          data={{ intervals: intervalsOf('Wake 15, Asleep 190, Unknown 40, Asleep 170, Wake 10') }}
          stages={TWO_STAGES}
        />
      </Example>
      <Example label="No night" fullWidth>
        <RivuzeHypnogram data={null} stages={STAGES} />
      </Example>
      <Example label="The drawing alone, without names">
        <RivuzeHypnogramClass
          hypnogramWidth={width}
          swimLaneWidth={width}
          data={night}
          stages={STAGES}
        />
      </Example>
    </Section>
  );
}
