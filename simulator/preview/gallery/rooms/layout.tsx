/*
 * Demonstrates the layout parts in four sections: visibility while scrolling, surfaces, columns
 * and motion. Surfaces and Columns are fixed, while Visibility and Motion each keep their own
 * state, so a change in one doesn't render the others again. Block is the small labelled box that
 * the column and motion examples use as filling.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { range } from '#platform/utilities';
import { IcoRefresh, SleepPicture } from '#ui/icons';
import {
  DeferredTimeRendering,
  InView,
  RivuzeAnimatedHeight,
  RivuzeAnimatedOpacity,
  RivuzeBackgroundGradientContainer,
  RivuzeBleedShadow,
  RivuzeCard,
  RivuzeCollapseContainer,
  RivuzeColumnLayout,
  RivuzeContentProcessingFadeAnimation,
  RivuzeSeparatorView,
  RivuzeShadow,
  withIntersectionObserver,
} from '#ui/layout';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeDurations,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * Made once at module level. Wrapping inside a component would give a new component type on each
 * render, and React would then remount the list and lose its scroll position.
 */
const ObservingScrollView = withIntersectionObserver(ScrollView);
const ADVICE = 'A brisk walk of half an hour today brings you to your goal.';

/**
 * The label is held to one line, so that blocks in narrow and wide columns keep the same height.
 */
function Block({ label }: { label: string }) {
  return (
    <View style={styles.block}>
      <RivuzeText numberOfLines={1} style={styles.blockLabel}>
        {label}
      </RivuzeText>
    </View>
  );
}

/**
 * The shadow and the tile inside it both use cornerRadius; if they differed, the shadow would not
 * follow the tile's corners.
 */
function Surfaces() {
  return (
    <Section title="Surfaces">
      <Example label="RivuzeShadow" tinted>
        <Row>
          {(['shadow100', 'shadow200'] as const).map((level) => (
            <RivuzeShadow key={level} shadowStyle={level} borderRadius={cornerRadius}>
              <View style={styles.tile}>
                <RivuzeText>{level}</RivuzeText>
              </View>
            </RivuzeShadow>
          ))}
        </Row>
      </Example>
      <Example label="RivuzeCard, RivuzeSeparatorView">
        <RivuzeCard>
          <RivuzeText style={rivuzeFontsV2.h5}>38 points to go</RivuzeText>
          <RivuzeSeparatorView style={styles.separator} />
          <RivuzeText>{ADVICE}</RivuzeText>
        </RivuzeCard>
      </Example>
      <Example label="RivuzeBleedShadow" tinted fullWidth>
        <RivuzeBleedShadow>
          <View style={styles.feedCard}>
            <RivuzeText>{ADVICE}</RivuzeText>
          </View>
        </RivuzeBleedShadow>
      </Example>
      <Example label="RivuzeBackgroundGradientContainer" fullWidth>
        <View style={styles.page}>
          <RivuzeBackgroundGradientContainer color={rivuzeColorsV2.space100}>
            <SleepPicture style={styles.centered} />
          </RivuzeBackgroundGradientContainer>
        </View>
      </Example>
    </Section>
  );
}

/**
 * The labels are read from the configuration itself: '2-4-Col' has "2" at position 0 and "4" at
 * position 2. This works only while both numbers have a single digit. The full layout takes three
 * blocks to show what it does with more than one child.
 */
function Columns() {
  return (
    <Section title="RivuzeColumnLayout">
      <Example fullWidth>
        {(['1-5-Col', '2-4-Col', '4-2-Col', '5-1-Col'] as const).map((config) => (
          <RivuzeColumnLayout key={config} columnConfig={config}>
            <Block label={config.charAt(0)} />
            <Block label={config.charAt(2)} />
          </RivuzeColumnLayout>
        ))}
        <RivuzeColumnLayout columnConfig="Full">
          <Block label="Full" />
          <Block label="Full" />
          <Block label="Full" />
        </RivuzeColumnLayout>
      </Example>
    </Section>
  );
}

function Motion() {
  // One flag drives all the examples, so each press of the button sets them off together, and the
  // next press takes them back.
  const [isChanged, setIsChanged] = useState(false);

  // The parts notice the change in different ways. The collapse and fade containers get it as a
  // prop, while the height and opacity ones only receive other children: the advice once or twice,
  // or another greeting. DeferredTimeRendering gets it as its key, so React mounts it afresh on
  // each press and its three blocks appear one after another again; without the key they would do
  // so only the first time.
  return (
    <Section title="Motion">
      <RivuzeSecondaryButton
        size="medium"
        title="Change"
        onPress={() => setIsChanged(!isChanged)}
      />
      <Example label="RivuzeCollapseContainer">
        <RivuzeCollapseContainer isCollapsed={isChanged} isExpandable>
          <Block label="Folds away" />
        </RivuzeCollapseContainer>
      </Example>
      <Example label="RivuzeAnimatedHeight">
        <RivuzeAnimatedHeight animationDuration={rivuzeDurations.layout}>
          <RivuzeText>{isChanged ? `${ADVICE} ${ADVICE}` : ADVICE}</RivuzeText>
        </RivuzeAnimatedHeight>
      </Example>
      <Example label="RivuzeAnimatedOpacity">
        <RivuzeAnimatedOpacity>
          <Block label={isChanged ? 'Good evening' : 'Good morning'} />
        </RivuzeAnimatedOpacity>
      </Example>
      <Example label="RivuzeContentProcessingFadeAnimation">
        <RivuzeContentProcessingFadeAnimation
          destinationView={isChanged ? 'processing' : 'default'}
          renderDefaultView={() => <RivuzeText style={rivuzeFontsV2.numberLarge}>84</RivuzeText>}
          renderProcessingView={() => <IcoRefresh width={rivuzeSpacing.large} />}
        />
      </Example>
      <Example label="DeferredTimeRendering, gradual">
        <Row>
          <DeferredTimeRendering key={String(isChanged)} delayMs={0} gradualDeferringDelayMs={150}>
            <Block label="First" />
            <Block label="Second" />
            <Block label="Third" />
          </DeferredTimeRendering>
        </Row>
      </Example>
    </Section>
  );
}

/**
 * Each InView reports when its day enters or leaves the view, and the note above the strip lists
 * the days now visible. InView stands inside the scroll view wrapped by withIntersectionObserver,
 * which is the one that does the observing.
 */
function Visibility() {
  // Maps a day to its last report. A day that has not reported is absent, which counts as not in
  // view.
  const [seen, setSeen] = useState<Record<number, boolean>>({});
  // The note filters this list rather than the map, so days appear in rising order whichever
  // reported first.
  const days = range(1, 10);

  // The update builds on the latest map, because several days can report before the next render:
  // after { 1: true }, a report from day 2 gives { 1: true, 2: true }. Spreading seen instead
  // would drop the earlier report. With no day in view the joined text is empty, and the note says
  // "none".
  return (
    <Section
      title="InView"
      note={`In view: ${days.filter((day) => seen[day]).join(', ') || 'none'}`}
    >
      <ObservingScrollView horizontal testID="observed-days" contentContainerStyle={styles.strip}>
        {days.map((day) => (
          <InView
            key={day}
            onChange={(isInView) => setSeen((all) => ({ ...all, [day]: isInView }))}
          >
            <RivuzeCard>
              <RivuzeText>{`Day ${day}`}</RivuzeText>
            </RivuzeCard>
          </InView>
        ))}
      </ObservingScrollView>
    </Section>
  );
}

export default function Layout() {
  return (
    <>
      <Visibility />
      <Surfaces />
      <Columns />
      <Motion />
    </>
  );
}

/**
 * The fixed page height gives the gradient example a bounded area to fill, as it has no real page
 * around it.
 */
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    padding: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  blockLabel: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.brandText },
  tile: {
    padding: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  separator: { marginHorizontal: 0, marginVertical: rivuzeSpacing.small },
  feedCard: { padding: rivuzeSpacing.outsideGutter, backgroundColor: rivuzeColorsV2.coreWhite },
  page: { height: 200 },
  centered: { alignSelf: 'center', marginTop: rivuzeSpacing.base },
  strip: { gap: rivuzeSpacing.small, paddingBottom: rivuzeSpacing.tiny },
});
