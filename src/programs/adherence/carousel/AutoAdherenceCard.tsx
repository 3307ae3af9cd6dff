import { getString } from '#programs/base';

import { getString as getOwnString } from '../strings';
import type { ActiveLabInfo } from './getActiveLabInfo';
import { ReminderCard } from './ReminderCard';
import { useToday } from './useToday';

const autoCardTestId = 'AutoAdherenceCard';

export interface AdherenceCardProps extends ActiveLabInfo {
  /** Also when today is done, or its reminder is still to come. */
  alwaysShowCard?: boolean;
}

/** Of a program whose days the band or a film marks, or that have their numbers on its page. */
export function AutoAdherenceCard({ alwaysShowCard, ...program }: AdherenceCardProps) {
  const { day, isReminderPending } = useToday(program);
  const isDone = day?.outcome.outcomeState === 'ADHERED';
  if (!alwaysShowCard && (isReminderPending || isDone)) return null;

  const answeredText =
    day?.outcome.outcomeState === 'NO_DATA'
      ? getOwnString('answer_on_page')
      : getString('ridez_adherence_reminder_manual');
  const text =
    program.catalogExperiment.collectionType === 'QUANTITY'
      ? answeredText
      : getString('ridez_adherence_reminder_automated');
  return <ReminderCard program={program} testID={autoCardTestId} text={text} />;
}
