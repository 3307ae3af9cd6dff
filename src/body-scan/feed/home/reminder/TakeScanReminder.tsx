import type { TakeScanReminderProps } from './fetchTakeScanReminderProps';
import { TakeScanNowReminder } from './TakeScanNowReminder';
import { TakeScanSoonReminder } from './TakeScanSoonReminder';

export function TakeScanReminder(props: TakeScanReminderProps & { cardKey?: string }) {
  return 'daysUntilNextScan' in props ? (
    <TakeScanSoonReminder {...props} />
  ) : (
    <TakeScanNowReminder {...props} />
  );
}
