import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { activitySessionMetrics, type ActivityWorkoutSchemaData } from '#activity/data';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { SessionSubtype } from '#platform/health-data';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import * as pictures from './healthBenefitsPictures';

const { getString } = liveWorkoutLocalization;

type Gender = NonNullable<ActivityWorkoutSchemaData['gender']>;

export interface ActivitySessionDetailsHealthBenefitsCardProps {
  sessionSubtype: SessionSubtype | null;
  gender: ActivityWorkoutSchemaData['gender'];
}

const DEFAULT_FIGURE: Record<Gender, Picture> = {
  Female: pictures.HealthBenefitsDefaultFemale,
  Male: pictures.HealthBenefitsDefaultMale,
};

const FIGURES: Partial<Record<SessionSubtype, Record<Gender, Picture>>> = {
  Walking: { Female: pictures.HealthBenefitsWalkFemale, Male: pictures.HealthBenefitsWalkMale },
  Running: { Female: pictures.HealthBenefitsRunFemale, Male: pictures.HealthBenefitsRunMale },
  Cycling: { Female: pictures.HealthBenefitsCycleFemale, Male: pictures.HealthBenefitsCycleMale },
  Yoga: { Female: pictures.HealthBenefitsYogaFemale, Male: pictures.HealthBenefitsYogaMale },
  Weightlifting: {
    Female: pictures.HealthBenefitsWeightsFemale,
    Male: pictures.HealthBenefitsWeightsMale,
  },
};

const DESCRIPTIONS = {
  Walking: 'healthBenefitsCardWalkingDescription',
  Running: 'healthBenefitsCardRunningDescription',
  Cycling: 'healthBenefitsCardCyclingDescription',
  Yoga: 'healthBenefitsCardYogaDescription',
  Weightlifting: 'healthBenefitsCardWeightliftingDescription',
  Swimming: 'healthBenefitsCardSwimmingDescription',
  Hiit: 'healthBenefitsCardHiitDescription',
  Hiking: 'healthBenefitsCardHikingDescription',
} as const;

const isDescribed = (subtype: SessionSubtype): subtype is keyof typeof DESCRIPTIONS =>
  Object.hasOwn(DESCRIPTIONS, subtype);

function Description({ sessionSubtype }: { sessionSubtype: SessionSubtype | null }) {
  const key = sessionSubtype && isDescribed(sessionSubtype) && DESCRIPTIONS[sessionSubtype];
  const isUnknown = !!sessionSubtype && !key;

  useEffect(() => {
    if (!isUnknown) return;
    activitySessionMetrics.recordCounter('BenefitsCardSessionSubtypeUnknown', 'Count', 1);
  }, [isUnknown, sessionSubtype]);

  return (
    <RivuzeText textBreakStrategy="simple" style={styles.description}>
      {getString(key || 'healthBenefitsCardGenericDescription')}
    </RivuzeText>
  );
}

/** How that kind of workout helps the person. */
export function ActivitySessionDetailsHealthBenefitsCard({
  sessionSubtype,
  gender,
}: ActivitySessionDetailsHealthBenefitsCardProps) {
  const figures = (sessionSubtype && FIGURES[sessionSubtype]) ?? DEFAULT_FIGURE;
  const figure = { Picture: gender && figures[gender] };

  return (
    <View style={styles.card}>
      {figure.Picture && <figure.Picture />}
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {getString('healthBenefitsCardTitle')}
      </RivuzeText>
      <Description sessionSubtype={sessionSubtype} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.outsideGutter,
  },
  title: {
    ...rivuzeFontsV2.h4,
    alignSelf: 'stretch',
    color: rivuzeColorsV2.brand700,
  },
  description: {
    ...rivuzeFontsV2.paragraphBase,
    alignSelf: 'stretch',
    color: rivuzeColorsV2.coreDark,
  },
});
