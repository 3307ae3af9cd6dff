import { HeartRate } from '#fitness-plan/pictures';

import { AssessmentCard } from './AssessmentCard';

/** Says that the resting heart rate is missing. The band measures it by itself. */
export const UpNextRHRComponent = () => (
  <AssessmentCard
    beforeBeta3={{
      titleKey: 'up_next_resting_heart_rate_title',
      labelKey: 'up_next_required_label',
      icon: HeartRate,
    }}
    fromBeta3={{
      titleKey: 'improve_cardio_assessment_title',
      descriptionKey: 'improve_cardio_assessment_description',
      icon: HeartRate,
    }}
  />
);
