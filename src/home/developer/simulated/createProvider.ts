import type {
  CardBatches,
  LoadedCard,
  PresentableDataListener,
  PresentableDataRequest,
} from '#home/contract';

import { handleDefaultMetricTiles } from './fakeTiles';
import { FAKE_CARDS, registerPresentableData, type FakeCardName } from './registration';

/** What a provider remembers from load to load. */
export interface Run {
  loadCount: number;
}

type Step = (run: Run, request: PresentableDataRequest) => CardBatches<LoadedCard>;

export interface Script {
  name?: string;
  /** What each registered card loads. One that isn't named loads nothing. */
  cards?: Partial<Record<FakeCardName, Step>>;
  /** Tiles by key, or "default" for all four. */
  tiles?: 'default' | Record<string, Step>;
  register?: PresentableDataListener['registerPresentableData'];
}

/** A step that has its cards at once. */
export const atOnce = (build: (run: Run) => readonly LoadedCard[]): Step =>
  async function* (run) {
    yield build(run);
  };

/** Creates a provider that counts its own loads, from 0. */
export function createProvider(script: Script): PresentableDataListener {
  const { name = 'RivuzeAppShell', cards = {}, tiles, register = registerPresentableData } = script;
  const run: Run = { loadCount: 0 };

  const steps = new Map(Object.entries(typeof tiles === 'object' ? tiles : {}));
  const stepsByName = new Map(Object.entries(cards));
  for (const [cardName, { key }] of Object.entries(FAKE_CARDS)) {
    const step = stepsByName.get(cardName);
    if (step) steps.set(key, step);
  }

  return {
    name,
    registerPresentableData: register,
    async *loadPresentableData(request, { key }) {
      const step = steps.get(key);
      if (step) yield* step(run, request);
      if (tiles === 'default') yield* handleDefaultMetricTiles(key, run.loadCount);
    },
  };
}
