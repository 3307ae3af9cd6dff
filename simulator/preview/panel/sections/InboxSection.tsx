import { simulatedPhone } from '#simulator/phone';

import { formatPhoneTime } from '../../formatPhoneTime';
import { Lines, Section } from '../controls';

export function InboxSection() {
  const newestFirst = [...simulatedPhone.inbox.messages()].reverse();

  return (
    <Section title="Inbox" status={newestFirst[0]?.code}>
      <Lines
        lines={newestFirst.map(
          ({ sentAt, code, to }) => `${formatPhoneTime('H:mm', sentAt)} ${code} to ${to}`,
        )}
        whenEmpty="One-time codes arrive here."
      />
    </Section>
  );
}
