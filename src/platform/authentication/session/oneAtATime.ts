/** A call made while the last one is under way joins it, and starts nothing. */
export function oneAtATime<Result>(operation: () => Promise<Result>): () => Promise<Result> {
  let underWay: Promise<Result> | undefined;

  return () => {
    underWay ??= operation().finally(() => {
      underWay = undefined;
    });
    return underWay;
  };
}
