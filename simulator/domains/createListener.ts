import { lazyListener, type PresentableDataRequest, type RegisteredCard } from '#home/contract';

import { describeCard, listNews, spoil } from './cards';
import type { Subject } from './subjects';
import { SLOW_DOMAIN_MS, type DomainTrouble } from './troubles';

interface Behaviour {
  getTrouble: () => DomainTrouble | undefined;
  /** How many cards have been added since the start. They come with the first card. */
  countNews: () => number;
  onCodeLoaded: () => void;
  onLoad: (request: PresentableDataRequest, key: string) => void;
}

const forever = () => new Promise<never>(() => {});

export function createListener(subject: Subject, cards: RegisteredCard[], behaviour: Behaviour) {
  const { getTrouble, countNews, onCodeLoaded, onLoad } = behaviour;
  const fail = () => new Error(`${subject.name} ${getTrouble()}.`);
  const syncRequestIds = new Set<number>();

  async function* registerPresentableData() {
    if (getTrouble() === 'hangs') await forever();
    if (getTrouble() === 'refuses to register') throw fail();
    yield cards;
  }

  async function* loadPresentableData(request: PresentableDataRequest, { key }: RegisteredCard) {
    onLoad(request, key);
    if (request.origin === 'device-sync') syncRequestIds.add(request.requestId);
    const index = cards.findIndex((card) => card.key === key);
    const figures = describeCard(subject, index, syncRequestIds.size);
    const card = { key, data: { ...figures, slotType: cards[index]?.slotType } };

    if (getTrouble() === 'hangs') await forever();
    if (getTrouble() === 'slow') await new Promise((done) => setTimeout(done, SLOW_DOMAIN_MS));
    if (getTrouble() === 'refuses to load') throw fail();
    if (getTrouble() === 'has nothing') return;
    yield index === 0 ? [...spoil(card, getTrouble()), ...listNews(card, countNews())] : [card];
    if (getTrouble() === 'fails halfway') throw fail();
  }

  return lazyListener(subject.name, async () => {
    if (getTrouble() === 'cannot be loaded') throw fail();
    onCodeLoaded();
    return { registerPresentableData, loadPresentableData };
  });
}
