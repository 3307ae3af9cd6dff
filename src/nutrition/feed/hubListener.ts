import type { CardBatches, LoadedCard, RegisteredCard } from '#home/contract';

// Not built yet.

export async function* registerPresentableData(): CardBatches<RegisteredCard> {}

export async function* loadPresentableData(): CardBatches<LoadedCard> {}
