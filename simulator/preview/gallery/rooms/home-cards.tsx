/*
 * Shows the cards of the home page with fixed figures: metric tiles, reminders, feed and promo
 * cards, content carousels, hub cards and skeletons. Constants and small helpers at the top make
 * the data, so that a picture or a duration has the same form wherever it appears. Feed, Swiped
 * and Tiles supply the surroundings, a tinted column, a swiper with a single card and a wrapping
 * grid. Presses that the cards report through onPress end in one function that does nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  ActivityPinnedMetricIcon,
  CaloriesPinnedMetricIcon,
  IconActivityActive,
  IconBodyActive,
  IconMovementDisabled,
  IconSleepActive,
  IconVbmActive,
  RivuzeDomainHubCard,
  RivuzeDomainHubCardFtue,
  RivuzeDomainHubMetric,
  RivuzeDomainIngress,
  RivuzeFeedCard,
  RivuzeFeedContentCards,
  RivuzeFeedDataSkeletonLoading,
  RivuzeFeedScheduledCard,
  RivuzeFeedScheduledVideoCard,
  RivuzeFeedSinglePromoCard,
  RivuzeFeedStaticSkeletonLoading,
  RivuzePinnedMetricCard,
  RivuzeReminderCard,
  StepsPinnedMetricIcon,
  type ContentCardItem,
  type RivuzePinnedMetricCardProps,
} from '#home/cards';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { mediaAddresses } from '#simulator/cloud';
import { useIsSmallWindowWidth } from '#ui/base';
import {
  ActivityPicture,
  IcoLiveHeartRate,
  IcoMicStatusMute,
  NutritionPicture,
  SleepPicture,
} from '#ui/icons';
import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { RivuzeAsset } from '#ui/loading';
import { createNumberLockupFormatPropsDurationHMOrM, RivuzeNumberLockup } from '#ui/numbers';
import { rivuzeSpacing } from '#ui/tokens';

import { Example, Section } from '../parts';

/**
 * Passed so that the cards render as pressable, without leading anywhere. It sits at module level
 * and so stays the same function across renders.
 */
function onPress() {}

/**
 * Used both for the address of a picture and for the box it is drawn in. The two must agree, or
 * the picture would not fit its box.
 */
const RATIO = 16 / 9;
/**
 * Cards take durations in milliseconds: minutes(432) holds 432 times ONE_MINUTE_MS, which is 7
 * hours and 12 minutes. "as const" keeps the unit as the literal 'DURATION' instead of any string.
 */
const minutes = (count: number) => ({ value: count * ONE_MINUTE_MS, unit: 'DURATION' }) as const;
/**
 * Shared by the scheduled card and the video card, which take a page name rather than a function.
 */
const navigationAction = { text: 'Read on', navigateToPage: 'Nowhere' };

function picture(name: string) {
  return (
    <RivuzeAsset type="image" src={mediaAddresses.picture(name, RATIO)} fullWidthRatio={RATIO} />
  );
}

/**
 * The position in the list picks the picture, so "Wind down before bed" at index 1 gets 'sleep'. A
 * fourth title without a fourth picture name would fall back to its own title as the name. Titles
 * double as keys and must differ, and only the first item shows the overflow in its footer.
 */
const items: ContentCardItem[] = ['A week of morning walks', 'Wind down before bed', 'Lentils'].map(
  (title, index) => ({
    key: title,
    title,
    content: picture(['activity', 'sleep', 'food'][index] ?? title),
    overlayText: 'Orvel Studio',
    footerFirstMetadata: '7 days',
    footerSecondMetadata: 'Beginner',
    showFooterOverflow: index === 0,
    onPress,
  }),
);

/**
 * Covers the forms a metric can take: a number with a named unit, a duration, a unit given as a
 * suffix of its own, an 'EMPTY' unit that comes without a value, and a loading tile that has no
 * metric at all. Tiles uses footerLabel as the React key, so each label must be unique.
 */
const tiles: RivuzePinnedMetricCardProps[] = [
  {
    headerAsset: ActivityPinnedMetricIcon,
    footerLabel: 'Today',
    metricValueAndUnit: { value: 112, unit: 'POINTS' },
  },
  {
    headerAsset: StepsPinnedMetricIcon,
    footerLabel: 'Steps',
    metricValueAndUnit: { value: 6482, unit: 'COUNT' },
  },
  { headerAsset: IconSleepActive, footerLabel: 'Asleep', metricValueAndUnit: minutes(432) },
  {
    headerAsset: IcoLiveHeartRate,
    footerLabel: 'At rest',
    metricValueAndUnit: { value: 58, unit: 'HEART_RATE' },
  },
  { headerAsset: CaloriesPinnedMetricIcon, footerLabel: 'Calories', isLoading: true },
  {
    headerAsset: IconSleepActive,
    footerLabel: 'Sleep score',
    metricValueAndUnit: { unit: 'EMPTY' },
  },
  { headerAsset: IconActivityActive, footerLabel: 'Sedentary', metricValueAndUnit: minutes(645) },
  {
    headerAsset: IconVbmActive,
    footerLabel: 'Notable moments',
    metricValueAndUnit: { value: 4, unit: { suffix: 'x' } },
  },
];

function Tiles() {
  // The basis sets how many tiles fit in a row, and flexGrow then stretches them over what is
  // left. At 40% two fit, as a third would need 120%. At 20% four fit, because five would fill the
  // row and leave no room for the gaps. The eight tiles so make four rows of two or two rows of
  // four; a ninth would stretch across a row alone.
  const flexBasis = useIsSmallWindowWidth() ? '40%' : '20%';
  return (
    <View style={styles.tiles}>
      {tiles.map((tile) => (
        <View key={tile.footerLabel} style={{ flexBasis, flexGrow: 1 }}>
          <RivuzePinnedMetricCard {...tile} onPress={onPress} />
        </View>
      ))}
    </View>
  );
}

/**
 * The inner View gathers the cards into a single child, so that Example has one thing to lay out
 * however many cards are passed.
 */
function Feed({ children }: { children: ReactNode }) {
  return (
    <Example tinted fullWidth>
      <View>{children}</View>
    </Example>
  );
}

/**
 * Hands all its children to the swiper as one item, which renderItemContent returns untouched. Two
 * cards placed in one Swiped would therefore share a slide instead of becoming two.
 */
function Swiped({ children }: { children: ReactNode }) {
  return (
    <Example tinted fullWidth>
      <RivuzeHorizontalSwiperSection
        data={[children]}
        renderItemContent={(card) => card}
        addCustomCardShadow
      />
    </Example>
  );
}

/**
 * The two reminders differ in their handlers: the first gets the same function for left and right,
 * the second gets an arrow function on the right, so its two props are not identical. Replacing
 * that arrow with onPress would make them the same. The scheduled card repeats the ratio 2 in its
 * address and in imageAspectRatio, and these must change together. The first content carousel
 * holds a single item, the second all three, to show both layouts.
 */
export default function HomeCards() {
  return (
    <>
      <Section title="Tiles and reminders">
        <Example tinted>
          <Tiles />
        </Example>
        <Swiped>
          <RivuzeReminderCard
            titleText="Choose your meals for next week"
            bottomText="Plan meals"
            bottomTextLinkStyle
            rightImageAsset={<NutritionPicture width={112} />}
            onPressCardLeft={onPress}
            onPressCardRight={onPress}
          />
        </Swiped>
        <Swiped>
          <RivuzeReminderCard
            titleText="Take a break for your daily exercise"
            bottomText="Six minutes, no equipment"
            rightImageAsset={<ActivityPicture width={96} />}
            showRightPlayButton
            onPressCardLeft={onPress}
            onPressCardRight={() => onPress()}
          />
        </Swiped>
      </Section>

      <Section title="Feed cards">
        <Feed>
          <RivuzeFeedCard
            header="Sleep"
            headerIcon={IconSleepActive}
            rightHeaderText="Last night"
            title="Your longest night this week"
            rightColumn={
              <RivuzeNumberLockup
                size="large"
                {...createNumberLockupFormatPropsDurationHMOrM(minutes(432).value)}
              />
            }
            hero={picture('sleep')}
            footer="See your night"
            onPress={onPress}
          />
          <RivuzeFeedCard
            header="Activity"
            headerIcon={IconActivityActive}
            title="38 points to go"
            message="A brisk walk of half an hour today brings you to your goal."
            leftColumn={<ActivityPicture width={96} />}
            footer="See your week"
            onPress={onPress}
            onOverFlowPress={onPress}
          />
          <RivuzeFeedCard
            header="Body"
            headerIcon={IconBodyActive}
            title="Your next scan is due in 3 days"
            message="Nothing to do until then."
          />
        </Feed>
      </Section>

      <Section title="Promo cards">
        <Feed>
          <RivuzeFeedSinglePromoCard
            headerText="How activity works"
            contentHeadlineText="Earning activity points"
            contentCopyText="The harder your heart works, the faster they come."
            footerLinkText="Learn more"
            onFooterPress={onPress}
          >
            {picture('activity')}
          </RivuzeFeedSinglePromoCard>
          <RivuzeFeedScheduledCard
            headerText="What's new"
            imageUrl={mediaAddresses.picture('body', 2)}
            imageAspectRatio={2}
            navigationAction={navigationAction}
          />
          <RivuzeFeedScheduledVideoCard
            headerText="Tips and tricks"
            titleText="How to wear your band"
            navigationAction={navigationAction}
            videoPlayList={[
              {
                mediaId: 'sunrise',
                file: mediaAddresses.clip('sunrise'),
                image: mediaAddresses.picture('sunrise', RATIO),
              },
            ]}
          />
        </Feed>
      </Section>

      <Section title="Content cards">
        <Feed>
          <RivuzeFeedContentCards headerText="Program" carouselData={items.slice(0, 1)} />
          <RivuzeFeedContentCards
            headerText="Recommended for you"
            rightHeaderNavigationAction={{ text: 'See all', action: onPress }}
            carouselData={items}
          />
        </Feed>
      </Section>

      <Section title="Hub">
        <Swiped>
          <RivuzeDomainHubCard
            header="Sleep"
            headerIcon={IconSleepActive}
            headerRightIcon={IcoMicStatusMute}
            onPress={onPress}
          >
            <View style={styles.figures}>
              <RivuzeDomainHubMetric label="Asleep" data={minutes(415)} style={styles.figure} />
              <RivuzeDomainHubMetric
                label="Time to fall asleep"
                data={minutes(12)}
                style={styles.figure}
              />
              <RivuzeDomainHubMetric
                label="Time awake"
                data={{ unit: 'EMPTY' }}
                style={styles.figure}
              />
            </View>
          </RivuzeDomainHubCard>
        </Swiped>
        <Swiped>
          <RivuzeDomainHubCardFtue
            header="Sleep"
            headerIcon={IconSleepActive}
            ftueImage={<SleepPicture width={174} />}
            message="Wear your band to bed, and see your night in the morning"
            ctaText="Learn more"
            onPress={onPress}
          />
        </Swiped>
        <Example tinted>
          <View>
            <RivuzeDomainIngress
              ingressText="Activity"
              icon={IconActivityActive}
              onPress={onPress}
            />
            <RivuzeDomainIngress ingressText="Tone" icon={IconVbmActive} ftue onPress={onPress} />
            <RivuzeDomainIngress
              ingressText="Movement"
              icon={IconMovementDisabled}
              showInSection="inactive"
              onPress={onPress}
            />
          </View>
        </Example>
      </Section>

      <Section title="Skeletons">
        <Feed>
          <RivuzeFeedDataSkeletonLoading />
          <RivuzeFeedStaticSkeletonLoading />
        </Feed>
      </Section>
    </>
  );
}

/**
 * With flex 1 the three figures in the hub card get equal widths, whatever the length of their
 * labels.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: rivuzeSpacing.small },
  figures: { flexDirection: 'row', gap: rivuzeSpacing.small },
  figure: { flex: 1 },
});
