// Fake cards that teach, invite and recommend.

import type {
  RivuzeFeedContentCardsProps,
  RivuzeFeedScheduledCardProps,
  RivuzeFeedSinglePromoCardProps,
} from '#home/cards';
import { SlotLayoutLevel, type LoadedCard } from '#home/contract';
import { buildSettings, range } from '#platform/utilities';

import { landscape, onPress } from './parts';

/**
 * The props of a single promotion, shortened because `promo` needs them three times.
 */
type Promo = RivuzeFeedSinglePromoCardProps;

/**
 * Builds one promotion and leaves the list to the caller. `more` comes last, so it can add texts,
 * as the lessons do, or replace a default such as `onPress`. `name` must include the number that
 * keeps keys apart.
 */
const promo = (
  name: string,
  headerText: string,
  footerLinkText: string,
  children: Promo['children'],
  more?: Promo,
): LoadedCard<Promo> => ({
  key: `pct://${name}`,
  data: { headerText, footerLinkText, children, onPress, ...more },
});

const movement = (name: string, kind: string) => [
  promo(
    `movement/${name}/1`,
    `Discover More - ${kind}`,
    'Try Fitness Filter',
    landscape('body', 422 / 237),
  ),
];

export const getMovementWhatsNewCard = () => movement('whatsNewCard', 'Whats New');
export const getMovementFtueCard = () => movement('ftue', 'Ftue');
export const getMovementEducationCard = () => movement('education', 'Education');

export const getTonePromoCard = () => [
  promo('tone/promoCard/1', 'Try out Tone', 'Get started', landscape('mind', 375 / 194)),
];
export const getLabPromoCardData = () => [
  promo('lab/promoCard/1', 'Lab Promo Example', 'See details', landscape('food', 327 / 176)),
];
export const getBodyFtueCardData = () => [
  promo('body/ftueCard/1', 'Learn more with Body', 'Get started', landscape('body', 17 / 9)),
];

/**
 * The number goes into both the key and the header, which keeps the keys unique within the batch
 * and lets one see which card is showing.
 */
export const getSayraDiscoveryCardData = () =>
  range(0, 2).map((number) =>
    promo(
      `sayra4orvel/discoveryCard/${number}`,
      `New to Orvel ${number}`,
      'Learn more',
      landscape('band', 375 / 212),
    ),
  );

/**
 * The whole set of lessons is returned at every load; choosing among them is not done here. All
 * share the same texts, so only the number in the header tells them apart.
 */
export const getActivityEducationCardsData = () =>
  range(0, 5).map((number) =>
    promo(
      `activity/education/${number}`,
      `How activity works ${number}`,
      'Learn more',
      landscape('activity', 167 / 94),
      {
        contentHeadlineText: 'Earning activity points',
        contentCopyText: 'The harder your heart works, the more points each minute earns.',
      },
    ),
  );

/**
 * Works like the activity lessons, with a larger range, so a body lesson is also recognised by its
 * number.
 */
export const getBodyEduCardsData = () =>
  range(0, 10).map((number) =>
    promo(
      `body/education/${number}`,
      `How body works ${number}`,
      'Learn more',
      landscape('body', 335 / 188),
      {
        contentHeadlineText: 'Body fat accuracy',
        contentCopyText: 'A scan is most accurate in even light and close-fitting clothes.',
      },
    ),
  );

/**
 * Returns one card that holds three items, not three cards. The title of an item is also its key,
 * so titles must stay unique within the carousel. Without a `level` the metadata still exists,
 * with `level` undefined.
 */
function carousel(
  headerText: string,
  level?: SlotLayoutLevel,
): LoadedCard<RivuzeFeedContentCardsProps>[] {
  // `as const` keeps the subjects as literal types, which `landscape` requires; as plain strings
  // they would not compile.
  const carouselData = (
    [
      ['Morning mobility', 'body'],
      ['Intervals for beginners', 'activity'],
      ['Wind down for sleep', 'night'],
    ] as const
  ).map(([title, subject]) => ({
    key: title,
    title,
    content: landscape(subject, 16 / 9),
    footerFirstMetadata: '15 min',
    onPress,
  }));

  return [
    {
      key: 'pct://lab/contentCarousel_multi',
      data: { headerText, carouselData },
      slotLayoutMetadata: { level },
    },
  ];
}

export const getLabContentCarouselData = () => carousel('Recommended for you');
/**
 * Has the same card key as the carousel without a level, so a script should offer one or the
 * other, not both.
 */
export const getLabContentCarouselDataWithPriority = () =>
  carousel('A Carousel With High Priority', SlotLayoutLevel.High);

/**
 * Starts from a complete yoga promotion and lays `own` over it. The spread is shallow: a
 * `navigationAction` in `own` replaces the whole object, including the workout filters. The level
 * is a required argument, because these cards differ in how strongly they claim a place.
 */
function scheduled(
  name: string,
  level: SlotLayoutLevel,
  own: Partial<RivuzeFeedScheduledCardProps>,
): LoadedCard<RivuzeFeedScheduledCardProps>[] {
  const workoutFilters = [
    { type: 'Domain', value: 'ACTIVITY' },
    { type: 'Workout type', value: 'Yoga' },
  ];
  // The picture's address comes from the build settings, unlike the drawn landscapes of the other
  // promotions.
  const data = {
    imageUrl: buildSettings.get('homeFeedExamplePicture'),
    imageAspectRatio: 327 / 176,
    description: 'The CTA in this card will navigate to Discover and filter for yoga classes',
    navigationAction: {
      text: 'Explore Yoga',
      navigateToPage: 'MyLabsBrowsePageWrapper',
      navigateOptions: { workoutFilters },
    },
    ...own,
  };
  return [{ key: `pct://scheduled/${name}`, data, slotLayoutMetadata: { level } }];
}

/**
 * `description: undefined` has to be written out. Leaving the field away would keep the default
 * text, whereas a spread copies the undefined value over it. Both the page and its options are
 * given, since nothing of the default action remains.
 */
export const getScheduledCardDataNoDescription = () =>
  scheduled('promo_test', SlotLayoutLevel.High, {
    headerText: 'Scheduled Promo Content from Movement',
    imageAspectRatio: 335 / 188,
    description: undefined,
    navigationAction: {
      text: 'Go to movement page',
      navigateToPage: 'BraskAssessmentOverviewPage',
      navigateOptions: {},
    },
  });

/**
 * Names no description or action, so the yoga text and its filters show through from `scheduled`.
 */
export const getScheduledCardDataWithDescription = () =>
  scheduled('promo_test2', SlotLayoutLevel.High, {
    headerText: 'Alternative Scheduled Promo Content',
    titleText: 'This is a scheduled card',
  });

/**
 * Takes the `Critical` level, where the two ordinary scheduled cards take `High`.
 */
export const getGuaranteedScheduledCardData = () =>
  scheduled('promo_test_guaranteed', SlotLayoutLevel.Critical, {
    headerText: 'Guaranteed Scheduled Promo Content',
    titleText: 'This is a guaranteed scheduled card',
  });

/**
 * Shares the level of the guaranteed card; its own key and its own registered slot keep the two
 * apart.
 */
export const getExperimentalCardData = () =>
  scheduled('promo_test_experimental', SlotLayoutLevel.Critical, {
    headerText: 'Experimental Content',
    titleText: 'This is an experimental card',
  });
