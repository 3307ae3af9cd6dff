import { getString } from '#programs/base';

import type { ActiveLabInfo } from './getActiveLabInfo';
import { ReminderCard } from './ReminderCard';
import { useToday } from './useToday';

export const autoCardTestId = 'AutoAdherenceCard';

export interface AdherenceCardProps extends ActiveLabInfo {
  /** Also when today is done, or its reminder is still to come. */
  alwaysShowCard?: boolean;
}

/** Of a program whose days are marked by what the band has seen, or by a film. */
export function AutoAdherenceCard({ alwaysShowCard, ...program }: AdherenceCardProps) {
  const { day, isReminderPending } = useToday(program);
  const isDone = day?.outcome.outcomeState === 'ADHERED';
  if (!alwaysShowCard && (isReminderPending || isDone)) return null;

  return (
    <ReminderCard
      program={program}
      testID={autoCardTestId}
      text={getString('ridez_adherence_reminder_automated')}
    />
  );
}
