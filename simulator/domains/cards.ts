import { loadWhenShown } from '#core/manifest';
import { SlotLayoutLevel, type LoadedCard, type RegisteredCard } from '#home/contract';

import type { SimulatedCardData } from './SimulatedCard';
import type { Subject } from './subjects';
import { TOO_MANY_CARDS, type DomainTrouble } from './troubles';

const component = loadWhenShown(() => import('./SimulatedCard'));

/** Slots for the last cards of a domain with more than ten. */
const STATIC_SLOTS = ['tip', 'tip', 'recommendedContent', 'education', 'discovery'];
const DOMAINS_WITH_TILE = 6;
const DOMAINS_WITH_REMINDER = 3;
const DOMAINS_WITH_HUB_CARD = 5;

function otherSlotsOf(place: number): string[] {
  return [
    ...STATIC_SLOTS,
    ...(place < DOMAINS_WITH_TILE ? ['metric'] : []),
    ...(place < DOMAINS_WITH_REMINDER ? ['reminder'] : []),
  ];
}

/** The priorities deal every domain's first card, then every domain's second, and so on. */
function register({ name }: Subject, place: number, slots: string[], page: string) {
  return slots.map((slotType, index): RegisteredCard => ({
    key: `pct://${name.toLowerCase()}/${page}${index + 1}`,
    slotType,
    component,
    loadsAtOnce: true,
    slotLayoutMetadata: {
      level: index === 0 ? SlotLayoutLevel.High : SlotLayoutLevel.Medium,
      priority: 100 * index + place,
    },
  }));
}

/** The cards of a domain in the feed. `place` is its number among the twenty, from 0. */
export function listFeedCards(subject: Subject, place: number, count: number): RegisteredCard[] {
  const others = count > 10 ? otherSlotsOf(place) : [];
  const dynamic = Array.from({ length: count - others.length }, () => 'feed');
  return register(subject, place, [...dynamic, ...others], 'card');
}

/** The cards of a domain in the hub. Every fourth domain has only past data. */
export function listHubCards(subject: Subject, place: number): RegisteredCard[] {
  const row = place % 4 === 3 ? 'inactive' : 'active';
  return register(subject, place, place < DOMAINS_WITH_HUB_CARD ? ['hub', row] : [row], 'hub');
}

/** The data of a card. Every fifth card, from the first on, has a new figure after each sync. */
export function describeCard({ name, figure, unit }: Subject, index: number, syncs: number) {
  const growth = index % 5 === 0 ? syncs : 0;
  return { title: `${name} ${index + 1}`, figure: figure + 10 * index + growth, unit };
}

/** What a troubled domain sends in the place of its first card. */
export function spoil(card: LoadedCard<SimulatedCardData>, trouble?: DomainTrouble): LoadedCard[] {
  if (trouble === 'sends too much') {
    return Array.from({ length: TOO_MANY_CARDS }, (_, n) => ({ ...card, key: `${card.key}/${n}` }));
  }
  if (trouble === 'sends circular data') {
    const data: Record<string, unknown> = { ...card.data };
    return [{ ...card, data: Object.assign(data, { itself: data }) }];
  }
  if (trouble === 'sends a broken card')
    return [{ ...card, data: { ...card.data, isBroken: true } }];
  return [card];
}

export function listNews(first: LoadedCard<SimulatedCardData>, count: number): LoadedCard[] {
  return Array.from({ length: count }, (_, index) => ({
    key: `${first.key}/news${index + 1}`,
    data: { ...first.data, title: `News ${index + 1}` },
  }));
}
