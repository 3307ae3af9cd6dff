/*
 * Keeps the current person's partner list in a subject for the pages to watch, and also as a last
 * answer that can be recalled later. loadPartners shows the recalled list first and then replaces
 * it with the service's, while noteLink patches the list in place of a new request. Both write
 * through keep, so the two copies change together.
 */
import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';

import { createPersonMemory } from '#platform/authentication';
import { createLastAnswers } from '#platform/loading';

import { ThirdPartyError } from './errors';
import { getPartnerLinkStatuses } from './partnerService';
import { PartnerLinkStatus } from './records';

type Statuses = readonly PartnerLinkStatus[];

const answers = createLastAnswers<Statuses>('partners', v.array(PartnerLinkStatus));
const memory = createPersonMemory(() => ({
  statuses: new BehaviorSubject<Statuses | undefined>(undefined),
  last: answers.open(),
}));
type KnownPartners = ReturnType<typeof memory.get>;

/** The current person's partners, as the service last reported or changed them. */
export const getKnownPartners = memory.get;

function keep(known: KnownPartners, statuses: Statuses): void {
  known.statuses.next(statuses);
  void known.last.keep(statuses);
}

export async function loadPartners(): Promise<Statuses> {
  const known = memory.get();
  const last = await known.last.recall();
  // The recalled list only fills a gap; it mustn't replace a newer one.
  if (!known.statuses.value) known.statuses.next(last);

  const { partnerLinkStatuses: statuses } = await getPartnerLinkStatuses();
  // Thrown before keep, so an empty answer doesn't wipe the list that is already known.
  if (statuses.length === 0) throw new ThirdPartyError('The service lists no partner.');
  keep(known, statuses);
  return statuses;
}

/**
 * Notes a change that the service has made, so that it shows before the partners have been listed
 * again.
 */
export function noteLink(
  known: KnownPartners,
  partnerId: string,
  news: Omit<Partial<PartnerLinkStatus>, 'partner'>,
): void {
  const statuses = known.statuses.value?.map((status) =>
    status.partner.id === partnerId ? { ...status, ...news } : status,
  );
  // Without a list there is nothing to patch, and the news is dropped.
  if (statuses) keep(known, statuses);
}
