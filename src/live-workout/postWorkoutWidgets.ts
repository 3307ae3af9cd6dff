import { createElement, type FunctionComponent } from 'react';
import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';
import {
  createWidgetTransformer,
  type PageContext,
  type WidgetTransformer,
} from '#presentation/client';
import { Activity } from '#presentation/schema';

const BiometricsCard = loadWhenShown(
  () => import('./post-workout/cards/biometrics/PostWorkoutSummaryBiometricsCard'),
);
const PrimaryHeroBiometricCard = loadWhenShown(
  () => import('./post-workout/cards/biometrics/PostWorkoutSummaryPrimaryHeroBiometricCard'),
);
const SecondaryHeroBiometricCard = loadWhenShown(
  () => import('./post-workout/cards/biometrics/PostWorkoutSummarySecondaryHeroBiometricCard'),
);
const HeartRateTrendCard = loadWhenShown(
  () => import('./post-workout/cards/biometrics/PostWorkoutSummaryHeartRateTrendCard'),
);
const ActivityPointsCard = loadWhenShown(
  () => import('./post-workout/cards/biometrics/PostWorkoutSummaryActivityPointsCard'),
);
const WorkoutDetailsCard = loadWhenShown(
  () => import('./post-workout/cards/biometrics/PostWorkoutSummaryWorkoutDetailsCard'),
);
const EditDeleteButtonCard = loadWhenShown(
  () => import('./post-workout/cards/biometrics/PostWorkoutSummaryEditDeleteButtonCard'),
);
const PfpAdherenceCard = loadWhenShown(
  () => import('./post-workout/page/PostWorkoutSummaryPfpAdherenceCard'),
);
const InteractiveWorkoutStatsCard = loadWhenShown(
  () => import('./post-workout/cards/camera-workout/PostWorkoutSummaryInteractiveWorkoutStatsCard'),
);
const CheckInWorkoutTrendCard = loadWhenShown(
  () => import('./post-workout/cards/camera-workout/PostWorkoutSummaryCheckInWorkoutTrendCard'),
);
const CheckInWorkoutStatsCard = loadWhenShown(
  () => import('./post-workout/cards/camera-workout/PostWorkoutSummaryCheckInWorkoutStatsCard'),
);

const SummaryContext = v.object({ biometricPage: v.object({ dataSessionId: v.string() }) });

/** The page says which workout it shows. Without one, a card counts as a failed widget. */
const sessionOf = (context?: PageContext) => ({
  sessionId: v.parse(SummaryContext, context).biometricPage.dataSessionId,
});

const withSession =
  (Card: FunctionComponent<{ sessionId: string }>) => (_record: object, context?: PageContext) =>
    createElement(Card, sessionOf(context));

export const activityWidgetTransformers = (): readonly WidgetTransformer[] => [
  createWidgetTransformer(Activity.PostWorkoutSummaryBiometricsWidgetV2, () =>
    createElement(BiometricsCard),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryPrimaryHeroBiometricWidgetV2,
    ({ primaryHeroBiometrics: biometrics }, context) =>
      createElement(PrimaryHeroBiometricCard, { ...sessionOf(context), biometrics }),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummarySecondaryHeroBiometricWidgetV2,
    ({ secondaryHeroBiometrics: biometrics }, context) =>
      createElement(SecondaryHeroBiometricCard, { ...sessionOf(context), biometrics }),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryHeartRateTrendWidgetV2,
    withSession(HeartRateTrendCard),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryActivityPointsWidgetV2,
    withSession(ActivityPointsCard),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryWorkoutDetailsWidgetV2,
    withSession(WorkoutDetailsCard),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryEditDeleteButtonWidgetV2,
    withSession(EditDeleteButtonCard),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryPfpAdherenceWidgetV2,
    withSession(PfpAdherenceCard),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryInteractiveWorkoutStatsWidgetV2,
    withSession(InteractiveWorkoutStatsCard),
  ),
  createWidgetTransformer(
    Activity.PostWorkoutSummaryCheckInWorkoutTrendWidgetV2,
    withSession(CheckInWorkoutTrendCard),
  ),
  createWidgetTransformer(Activity.PostWorkoutSummaryCheckInWorkoutStatsWidgetV2, () =>
    createElement(CheckInWorkoutStatsCard),
  ),
];
