import { simulatedState } from '#simulator/state';

import { cardAnalytics, member, record, traits } from '../records';
import type { SimulatedSlot, SimulatedWidget, SlotRequest } from '../SimulatedSlot';

/** Which cards to show. "all" includes the unfinished cards, which no workout gets by itself. */
const SELECTIONS = ['fitting', 'all', 'one broken', 'none'] as const;
type Selection = (typeof SELECTIONS)[number];

const selection = simulatedState<Selection>('cloud.presentation.postWorkout', () => 'fitting');

export const postWorkoutControls = {
  postWorkoutSelections: SELECTIONS,
  postWorkoutSelection: () => selection.get(),
  setPostWorkoutCards: (chosen: Selection = 'fitting') => selection.set(chosen),
};

function card(name: string, fields = {}): SimulatedWidget {
  return record('Activity', `PostWorkoutSummary${name}Widget`, 2, {
    ...fields,
    // The card isn't cached, so that another choice shows at once.
    ...traits(`post-workout-${name}`, { ttlMinutes: 0 }),
  });
}

const tracked = (name: string, objectName: string, fields = {}) =>
  card(name, {
    ...fields,
    analyticsDataTrait: cardAnalytics({ domainName: 'Activity', objectName }),
  });

/** The order is the schema's, as a member's place is part of it. */
const biometrics = (kind: string, all: string[], chosen: string[]) =>
  chosen.map((name) =>
    member(['Activity', `PostWorkoutSummary${kind}`, 2], name, all.indexOf(name)),
  );

const PRIMARY = ['FormScore', 'TotalReps', 'Duration', 'ActivityPointsEarned'];
const SECONDARY = [
  'RPE',
  'TotalCalories',
  'FormScore',
  'AvgBpm',
  'MaxBpm',
  'RepsTrend',
  'TotalSteps',
];
const OTHERS = ['MaxHeartRate', 'AverageHeartRate', 'Steps', 'ActivityPointsEarned', 'RPE'];

const ON_FOOT = ['Hiking', 'Running', 'Walking'];

function cardsFor({ customMetadata }: SlotRequest): SimulatedWidget[] {
  const { activityType = '', isComputerVision, isPfp, planType } = customMetadata;
  const isAll = selection.get() === 'all';
  const isFilmed = isAll || isComputerVision === 'true';
  const isCheckIn = isAll || planType === 'checkIn';

  const primary = isFilmed ? PRIMARY : ['Duration', 'ActivityPointsEarned'];
  const steps = isAll || ON_FOOT.includes(activityType) ? ['TotalSteps'] : [];
  // The form score is among the first figures.
  const secondary = [...(isAll ? ['FormScore'] : []), 'TotalCalories', ...steps];

  const cards: [boolean, SimulatedWidget][] = [
    [true, card('WorkoutDetails')],
    [
      true,
      tracked('PrimaryHeroBiometric', 'primary_biometrics', {
        primaryHeroBiometrics: biometrics('HeroPrimaryBiometric', PRIMARY, primary),
      }),
    ],
    [
      true,
      card('SecondaryHeroBiometric', {
        secondaryHeroBiometrics: biometrics('HeroSecondaryBiometric', SECONDARY, [
          ...secondary,
          'AvgBpm',
          'MaxBpm',
        ]),
      }),
    ],
    [isAll || isPfp === 'true', card('PfpAdherence')],
    [isAll || planType === 'interactive', card('InteractiveWorkoutStats')],
    [isCheckIn, tracked('CheckInWorkoutTrend', 'check_in_trend')],
    [isAll, tracked('CheckInWorkoutStats', 'check_in_stats')],
    [true, card('ActivityPoints')],
    [true, tracked('HeartRateTrend', 'heart_rate_trend')],
    [isAll, card('Biometrics', { biometrics: biometrics('Biometric', OTHERS, OTHERS) })],
    [true, tracked('EditDeleteButton', 'edit_and_delete')],
  ];
  return cards.flatMap(([isChosen, widget]) => (isChosen ? [widget] : []));
}

/** The cards under a finished workout, by the four texts that tell what kind of workout it was. */
export const postWorkoutSummary: SimulatedSlot = {
  pageId: 'PostWorkoutSummary',
  slotName: 'PageContent',
  widgets(request) {
    const cards = selection.get() === 'none' ? [] : cardsFor(request);
    if (selection.get() !== 'one broken') return cards;
    return cards.map((one) =>
      one.name === 'PostWorkoutSummaryActivityPointsWidget'
        ? { ...one, rawPayload: '{"namespace":"Activity","na' }
        : one,
    );
  },
};
