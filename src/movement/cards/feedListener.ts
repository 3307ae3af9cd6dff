import type { CardBatches, LoadedCard, RegisteredCard } from '#home/contract';

/** Not built yet: it has no cards. */
export async function* registerPresentableData(): CardBatches<RegisteredCard> {}

export async function* loadPresentableData(): CardBatches<LoadedCard> {}
