// Fake cards that tell of the person's day.

import type { DateTime } from 'luxon';

import {
  IconActivityActive,
  IconBodyActive,
  IconMovementActive,
  IconSleepActive,
  IconVbmActive,
  type RivuzeFeedCardProps,
  type RivuzeReminderCardProps,
} from '#home/cards';
import type { LoadedCard } from '#home/contract';
import { ActivityPicture, NutritionPicture, SleepPicture } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import { landscape, onPress, SleepScoreCircle } from './parts';

/**
 * A list even for a single card, since the scripts yield whole batches.
 */
type News = LoadedCard<RivuzeFeedCardProps>[];

/**
 * Spread in before a card's own fields, so a card can still replace the footer or the press
 * handler.
 */
const withDetails = { footer: 'See details', onPress };

/**
 * The number ends the key, so the walk of 3 sessions (`/1`) and the walk of 5 sessions (`/2`) are
 * two different cards that can stand in the feed together.
 */
function walk(number: number, message: string, optionalMessage: string): News {
  const data: RivuzeFeedCardProps = {
    ...withDetails,
    header: 'Activity',
    headerIcon: IconActivityActive,
    title: 'Walk Summary',
    message,
    optionalMessage,
    columnConfig: '4-2-Col',
    rightColumn: <ActivityPicture width={80} height={80} />,
  };
  return [{ key: `pct://activity/stepsFeedCard/${number}`, data }];
}

export const getFirstWalkSummaryFeedCardData = () =>
  walk(1, 'You had 3 walk sessions today', 'You earned 15 points for 15m walk');
export const getSecondWalkSummaryFeedCardData = () =>
  walk(2, 'You had 5 walk sessions today', 'You earned 42 points for 35m walk');

/**
 * The key has no number: the loading report and the finished one are two states of the same card.
 * The date goes into the layout metadata rather than the props, and the caller's `data` comes
 * last, so it could replace the icon.
 */
const night = (date: DateTime, data: RivuzeFeedCardProps): News => [
  {
    key: 'pct://sleep/sleepFeedCard',
    slotLayoutMetadata: { date },
    data: { headerIcon: IconSleepActive, ...data },
  },
];

/**
 * Leaves out `withDetails`, so there is no footer and nothing to press until the score is there.
 */
export const getLoadingSleepFeedCardData = (date: DateTime) =>
  night(date, {
    header: 'Sleep report',
    title: 'Sleep score loading',
    message: 'Sleep score is being calculated...',
    rightColumn: <SleepPicture width={98} height={112} />,
  });

/**
 * Only the date varies. The sleep figures are fixed text and do not follow from the score of 75.
 */
export const getSleepFeedCardData = (date: DateTime) =>
  night(date, {
    ...withDetails,
    header: 'Sleep Report',
    title: "Last night's sleep",
    message: 'Total sleep time: 6h 40m',
    optionalMessage: 'Time to sleep: 10m',
    rightColumn: <SleepScoreCircle score={75} />,
  });

/**
 * `ratio` is width divided by height, and shapes the hero picture: 179 / 102 is about 1.75, while
 * 429 / 197 is about 2.18, a flatter picture.
 */
const conversation = (number: number, header: string, ratio: number): News => [
  {
    key: `pct://tone/conversationsFeedCard/${number}`,
    data: { ...withDetails, header, headerIcon: IconVbmActive, hero: landscape('mind', ratio) },
  },
];

export const getFirstConversationsCardData = () => conversation(1, 'Conversation', 179 / 102);
export const getSecondConversationsCardData = () => conversation(2, 'Notable moment', 429 / 197);

/**
 * `own` is spread last and wins over the defaults. The second result thus shows `Scan Report` on
 * `space100`, but keeps the title `Body Summary`. `name` has to carry the number itself, as
 * nothing is added to the key.
 */
function scan(name: string, own: RivuzeFeedCardProps): News {
  const data = {
    ...withDetails,
    header: 'Body',
    headerIcon: IconBodyActive,
    title: 'Body Summary',
    bgColor: rivuzeColorsV2.brand200,
    ...own,
  };
  return [{ key: `pct://body/${name}`, data }];
}

export const getDelayedBodyScanResultsCardData = () =>
  scan('delayedScanResultsFeedCard/1', { title: 'Delayed Body Summary' });
/**
 * The empty object means that this card shows the defaults of `scan` unchanged.
 */
export const getFirstBodyScanResultsCardData = () => scan('scanResultsFeedCard/1', {});
export const getSecondBodyScanResultsCardData = () =>
  scan('scanResultsFeedCard/2', { header: 'Scan Report', bgColor: rivuzeColorsV2.space100 });

/**
 * Built without `scan`, so it takes neither the brand background nor the details footer.
 */
export const getUpcomingScanCardData = (): News => [
  {
    key: 'pct://body/upcomingScanCard/1',
    data: {
      header: 'Body',
      headerIcon: IconBodyActive,
      title: 'Your body scan is due in 3 days',
      message: 'Last month you earned 160 activity points a week.',
      footer: 'Take a scan',
      rightColumn: <IconBodyActive width={64} height={64} />,
    },
  },
];

/**
 * The count changes the title but not the key, so a later load updates the pinned card instead of
 * adding another. A count of 3 gives `Workout 3 of your plan`.
 */
export const getPinnedFitnessPlanCard = (loadCount: number): News => [
  {
    key: 'pct://fitnessPlan/pinnedCard',
    data: {
      ...withDetails,
      header: 'Fitness plan',
      headerIcon: IconMovementActive,
      title: `Workout ${loadCount} of your plan`,
      message: '20 minutes of strength, without equipment',
    },
  },
];

/**
 * Shared by the two workout reminders, which add only their title. The picture element is created
 * once, when the module loads, and used by both.
 */
const program = {
  bottomText: 'See program details',
  bottomTextLinkStyle: true,
  showRightPlayButton: true,
  rightImageAsset: <ActivityPicture width={60} height={60} />,
};

/**
 * One load brings two cards, told apart by the number in their keys. The second is a question
 * rather than a workout, so it spells out its fields and has no play button.
 */
export const getLabReminderCardData = (): LoadedCard<RivuzeReminderCardProps>[] => [
  {
    key: 'pct://lab/reminderCard/1',
    data: { ...program, titleText: 'Train for muscle definition at home' },
  },
  {
    key: 'pct://lab/reminderCard/2',
    data: {
      titleText: 'Did you eat ancient grains today?',
      bottomText: 'Tap today to change your answer',
      rightImageAsset: <NutritionPicture width={64} height={64} />,
    },
  },
];

/**
 * A single reminder, still wrapped in a list because loads yield batches.
 */
export const getMovementReminderCardData = (): LoadedCard<RivuzeReminderCardProps>[] => [
  {
    key: 'pct://movement/reminderCard/1',
    data: { ...program, titleText: 'Take a 6 min break for daily movement exercise' },
  },
];
