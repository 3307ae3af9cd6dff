import { getString } from '#programs/base';
import { getAdherenceActionText } from '#programs/data';

import type { ActiveLabInfo } from './getActiveLabInfo';
import { ReminderCard } from './ReminderCard';
import { useToday } from './useToday';

export const autoCardTestId = 'AutoAdherenceCard';

export interface AdherenceCardProps extends ActiveLabInfo {
  /** Also when today is done, or its reminder is still to come. */
  alwaysShowCard?: boolean;
}

/** Of a program whose days the band or a film marks, or that have their numbers on its page. */
export function AutoAdherenceCard({ alwaysShowCard, ...program }: AdherenceCardProps) {
  const { day, isReminderPending } = useToday(program);
  const isDone = day?.outcome.outcomeState === 'ADHERED';
  if (!alwaysShowCard && (isReminderPending || isDone)) return null;

  const { collectionType } = program.catalogExperiment;
  const text =
    collectionType === 'QUANTITY'
      ? getAdherenceActionText(collectionType)
      : getString('ridez_adherence_reminder_automated');
  return <ReminderCard program={program} testID={autoCardTestId} text={text} />;
}
