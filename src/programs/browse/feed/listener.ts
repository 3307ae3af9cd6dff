import type { CardBatches, LoadedCard, RegisteredCard } from '#home/contract';

// Not built yet: the cards of ended programs, of new recipes and of the saved list.

export async function* registerPresentableData(): CardBatches<RegisteredCard> {}

export async function* loadPresentableData(): CardBatches<LoadedCard> {}
