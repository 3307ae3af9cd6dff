type Source<Item> = AsyncGenerator<Item, void>;

/**
 * Runs the sources at the same time, and yields their items as they come. The first failure ends
 * them all.
 */
export async function* combineAsyncGenerators<Item>(
  sources: readonly Source<Item>[],
): Source<Item> {
  const advance = async (source: Source<Item>) => ({ source, step: await source.next() });
  const pending = new Map(sources.map((source) => [source, advance(source)]));

  try {
    while (pending.size > 0) {
      const { source, step } = await Promise.race(pending.values());
      if (step.done) {
        pending.delete(source);
      } else {
        yield step.value;
        pending.set(source, advance(source));
      }
    }
  } finally {
    // This isn't awaited, as a source that is waiting only closes when its wait is over.
    for (const source of pending.keys()) source.return().catch(() => {});
  }
}
