import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';

import { ThirdPartyError } from './errors';
import { getPartnerLinkStatuses } from './partnerService';
import { PartnerLinkStatus } from './records';

const memory = createPersonMemory(
  () => new BehaviorSubject<readonly PartnerLinkStatus[] | null>(null),
);
type KnownPartners = ReturnType<typeof memory.get>;
/** For a start without a network. */
const record = createPersonRecord('partners', v.array(PartnerLinkStatus));

/** The current person's partners, as the service has told or done it last. */
export const getKnownPartners = memory.get;

function keep(known: KnownPartners, statuses: readonly PartnerLinkStatus[]): void {
  known.next(statuses);
  if (memory.get() === known) void record.write([...statuses]);
}

export async function loadPartners(): Promise<readonly PartnerLinkStatus[]> {
  const known = memory.get();
  const last = await record.read();
  if (!known.value) known.next(last);

  const { partnerLinkStatuses: statuses } = await getPartnerLinkStatuses();
  if (statuses.length === 0) throw new ThirdPartyError('The service lists no partner.');
  keep(known, statuses);
  return statuses;
}

/** What the service has done shows at once, however long it takes to list the partners again. */
export function noteLink(
  known: KnownPartners,
  partnerId: string,
  news: Omit<Partial<PartnerLinkStatus>, 'partner'>,
): void {
  if (!known.value) return;
  keep(
    known,
    known.value.map((status) =>
      status.partner.id === partnerId ? { ...status, ...news } : status,
    ),
  );
}
