/*
 * Picks the component for a card of the home feed by the `type` of its data, and hands all the
 * props on to it.
 */
import type {
  EducationCardData,
  GoalCardData,
  PinnedBiometricData,
  WorkoutCardData,
} from './cards';
import { ActivityHomeFeedEducationCard } from './education/ActivityHomeFeedEducationCard';
import { ActivityHomeFeedGoalCard } from './goal/ActivityHomeFeedGoalCard';
import { ActvityHomeFeedPinnedBiometric } from './tiles/ActvityHomeFeedPinnedBiometric';
import { ActivityHomeFeedWorkoutCard } from './workouts/ActivityHomeFeedWorkoutCard';

/**
 * The literal `type` of each member makes this a discriminated union, so each case below has the
 * props of its own card.
 */
type CardData = PinnedBiometricData | WorkoutCardData | EducationCardData | GoalCardData;

export default function ActivityHomeFeedCard(card: CardData & { cardKey: string }) {
  switch (card.type) {
    case 'pinned-biometric':
      return <ActvityHomeFeedPinnedBiometric {...card} />;
    case 'workout':
      return <ActivityHomeFeedWorkoutCard {...card} />;
    case 'education':
      return <ActivityHomeFeedEducationCard {...card} />;
    case 'goal':
      return <ActivityHomeFeedGoalCard {...card} />;
    default:
      // The types rule this out, but a card that arrives at run time with another `type` draws
      // nothing instead of failing.
      return null;
  }
}
