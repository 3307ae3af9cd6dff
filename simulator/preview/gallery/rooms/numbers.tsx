/*
 * Shows score rings, number lockups and hero cards with fixed figures, including missing and
 * overlong ones. Functions from the numbers module turn a raw value into format props, which are
 * then spread into a lockup or handed to a metric. Hero is the one part with state: pressing its
 * score moves on to the next sample. The other figures are constants or come from small helpers
 * that are given a score or a time.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_HOUR_MS, ONE_MINUTE_MS } from '#platform/utilities';
import * as numbers from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * The components are taken out for use as plain tags, while the format functions and types are
 * still reached through the namespace.
 */
const {
  RivuzeAnimatedCircleV4,
  RivuzeBasicScore,
  RivuzeHeroCard,
  RivuzeHeroCardLayout,
  RivuzeHeroScore,
  RivuzeHeroSecondaryMetric,
  RivuzeNumberLockup,
} = numbers;

const SIZES = ['tiny', 'small', 'base', 'medium', 'large', 'extraLarge', 'huge', 'hero'] as const;
/**
 * Chosen around the goal of 150: none, half of it, exactly it, and two scores beyond.
 */
const POINTS = [0, 75, 150, 200, 400];
/**
 * Seven hours and twelve minutes, 25,920,000 ms.
 */
const NIGHT = 7 * ONE_HOUR_MS + 12 * ONE_MINUTE_MS;

/**
 * Computed once, when the module loads. The pace is 8.1 minutes, which is 8 minutes 6 seconds, and
 * the duration is one hour and five seconds, with no full minute between. The last two have no
 * value to show: a heart rate called without an argument, and the empty format.
 */
const FORMATS = [
  numbers.createNumberLockupFormatPropsCount(6482),
  numbers.createNumberLockupFormatPropsHeartRate(58),
  numbers.createNumberLockupFormatPropsPercentage(17.6, 1),
  numbers.createNumberLockupFormatPropsPoints(26),
  numbers.createNumberLockupFormatPropsWeight(72.5, 'metric'),
  numbers.createNumberLockupFormatPropsDistance(3.107, 'imperial'),
  numbers.createNumberLockupFormatPropsPace(8.1 * ONE_MINUTE_MS, 'imperial'),
  numbers.createNumberLockupFormatPropsTime('23:08'),
  numbers.createNumberLockupFormatPropsFarenheitDeviation(0.4),
  numbers.createNumberLockupFormatPropsDurationHrMinSecOrHMS(ONE_HOUR_MS + 5000),
  numbers.createNumberLockupFormatPropsHeartRate(),
  numbers.createNumberLockupFormatPropsEmpty(),
];

/**
 * Handed to the ring as a component, not as an element, so the ring supplies the score. A score of
 * exactly 150 already counts as reached; the number repeats the goal shown in Hero and has to
 * change with it.
 */
function Celebration({ score }: { score: number }) {
  if (score < 150) return null;
  return <RivuzeText style={styles.celebration}>Goal reached</RivuzeText>;
}

function Hero() {
  const [presses, setPresses] = useState(0);
  // The remainder makes the samples go round: presses 0 to 3 give 112, 200, 1240 and no score, and
  // the fourth press returns to 112. The first stays below the goal and the next two pass it.
  // Without a score the ring gets 0, while the score itself still receives undefined and can tell
  // the two apart.
  const score = [112, 200, 1240, undefined][presses % 4];

  return (
    <RivuzeHeroCardLayout
      leftContent={
        <RivuzeAnimatedCircleV4
          type="activity"
          form="counter-ring"
          innerRingScore={score ?? 0}
          scoreCelebrationAnimation={Celebration}
        >
          <RivuzeHeroScore
            score={score}
            unitSingular="Point"
            unitPlural="Points"
            onPress={() => setPresses(presses + 1)}
          />
        </RivuzeAnimatedCircleV4>
      }
      rightContent={[
        <RivuzeHeroSecondaryMetric
          key="goal"
          metricLabel="Goal"
          numberLockupFormatProps={numbers.createNumberLockupFormatPropsCount(150)}
        />,
        <RivuzeHeroSecondaryMetric
          key="active"
          metricLabel="Active"
          numberLockupFormatProps={numbers.createNumberLockupFormatPropsDurationHMOrM(NIGHT)}
        />,
        <RivuzeHeroSecondaryMetric
          key="change"
          metricLabel="Change"
          numberLockupFormatProps={numbers.createNumberLockupFormatPropsPercentage(-12)}
          negative
        />,
      ]}
    />
  );
}

/**
 * Passes one score to both the ring and the number inside it, so they cannot differ.
 */
function SmallRing(props: { type: numbers.RingType; form: numbers.RingForm; score: number }) {
  return (
    <RivuzeAnimatedCircleV4 {...props} size={60} innerRingScore={props.score}>
      <RivuzeBasicScore score={props.score} scoreStyle={rivuzeFontsV2.numberBase} />
    </RivuzeAnimatedCircleV4>
  );
}

/**
 * Returns a function, since the hero card takes render callbacks. Called without a time, it still
 * gives a callback, whose lockup then shows a missing time.
 */
const renderTime = (time?: string) => () => (
  <RivuzeNumberLockup size="large" {...numbers.createNumberLockupFormatPropsTime(time)} />
);

export default function Numbers() {
  // The overlong duration is 10,000 nights, or 72,000 hours, plus 754 seconds, which adds 12
  // minutes 34 seconds, so hours, minutes and seconds are all filled. The formats use their index
  // as key, which works because that list never changes its order.
  return (
    <>
      <Section title="Hero" note="Press the score for the next one.">
        <Hero />
      </Section>

      <Section title="Score ring">
        <Example label="Against a goal of 150">
          <Row>
            {POINTS.map((score) => (
              <SmallRing key={score} type="activity" form="counter-ring" score={score} />
            ))}
          </Row>
        </Example>
        <Example label="Sleep, movement, and without a strip">
          <Row>
            <SmallRing type="sleep" form="home-counter-ring" score={82} />
            <SmallRing type="brask" form="domain-counter-ring" score={60} />
            <SmallRing type="brask" form="domain-counter-ring" score={92} />
            <SmallRing type="activity" form="no-counter-ring" score={26} />
          </Row>
        </Example>
      </Section>

      <Section title="Figures">
        <Example label="Formats">
          <View style={styles.figures}>
            {FORMATS.map((format, index) => (
              <RivuzeNumberLockup key={index} size="medium" {...format} />
            ))}
          </View>
        </Example>
        <Example label="Sizes">
          <View style={styles.figures}>
            {SIZES.map((size) => (
              <RivuzeNumberLockup
                key={size}
                size={size}
                {...numbers.createNumberLockupFormatPropsDurationHMOrM(NIGHT)}
              />
            ))}
          </View>
        </Example>
        <Example label="Too long for its one line">
          <RivuzeNumberLockup
            size="huge"
            linesOfText={1}
            {...numbers.createNumberLockupFormatPropsDurationHrMinSecOrHMS(1e4 * NIGHT + 754_000)}
            extraText=" on average"
          />
        </Example>
      </Section>

      <Section title="Hero card without a score">
        <Example fullWidth>
          <RivuzeHeroCard
            topLockupTitle="Most positive"
            renderTopLockup={renderTime('09:12')}
            bottomLockupTitle="Highest energy"
            renderBottomLockup={renderTime()}
            renderChildComponent={() => (
              <RivuzeText>You sounded calm for most of today.</RivuzeText>
            )}
          />
        </Example>
      </Section>
    </>
  );
}

/**
 * Figures of different heights line up on their baseline and wrap onto further rows when the width
 * runs out.
 */
const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: rivuzeSpacing.medium,
    rowGap: rivuzeSpacing.small,
  },
  celebration: {
    ...rivuzeFontsV2.capsTiny,
    top: '100%',
    marginTop: rivuzeSpacing.small,
    textAlign: 'center',
    color: rivuzeColorsV2.brand650,
  },
});
