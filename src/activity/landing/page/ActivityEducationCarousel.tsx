/*
 * Shows three teaching cards about activity. The first two lead to the same information page; the
 * last is the end card and has no press handler.
 */
import { activityLocalization } from '#activity/strings';
import { navigate } from '#core/navigation';
import { ActivityPicture } from '#ui/icons';
import { RivuzeDomainEducationCarousel, type EducationCardProps } from '#ui/lists';

import { ScoreInfoBike, ScoreInfoCircles } from '../pictures';

const { getString } = activityLocalization;

/**
 * Builds both string keys from the card's name, so a new card needs a title and a description
 * under the same pattern.
 */
const textsOf = (card: 'points' | 'week' | 'workouts') => ({
  title: getString(`landing_education_${card}_title`),
  description: getString(`landing_education_${card}_description`),
});

const onPress = () => navigate('ActivityScoreInformationPage');

export function ActivityEducationCarousel() {
  const cards: EducationCardProps[] = [
    { ...textsOf('points'), visual: ScoreInfoBike, onPress },
    { ...textsOf('week'), visual: ScoreInfoCircles, onPress },
    { ...textsOf('workouts'), visual: ActivityPicture, isEndCard: true },
  ];

  return (
    <RivuzeDomainEducationCarousel
      testID="carousel"
      carouselId="ActivityEducation"
      cardProps={cards}
    />
  );
}
