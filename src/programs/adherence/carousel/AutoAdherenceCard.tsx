import { getString } from '#programs/base';

import { getString as getOwnString } from '../strings';
import { ReminderCard, type AdherenceCardProps } from './ReminderCard';

const autoCardTestId = 'AutoAdherenceCard';

/**
 * A card for a program whose days are marked by the band or a film, or have numbers on its page.
 */
export function AutoAdherenceCard(props: AdherenceCardProps) {
  const { catalogExperiment, day } = props.program;
  const answeredText =
    day?.outcome.outcomeState === 'NO_DATA'
      ? getOwnString('answer_on_page')
      : getString('ridez_adherence_reminder_manual');
  const text =
    catalogExperiment.collectionType === 'QUANTITY'
      ? answeredText
      : getString('ridez_adherence_reminder_automated');
  return <ReminderCard {...props} testID={autoCardTestId} text={text} />;
}
