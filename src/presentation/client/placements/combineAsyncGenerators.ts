type Source<Item> = AsyncGenerator<Item, void>;

/** Runs the sources side by side, and yields as they do. The first failure ends them all. */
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
    // Not awaited: a source that is waiting for something closes only when that has come.
    for (const source of pending.keys()) source.return().catch(() => {});
  }
}
