/**
 * Makes a function that runs only once at a time. A call during another one gets the same result.
 */
export function oneAtATime<Result>(operation: () => Promise<Result>): () => Promise<Result> {
  let underWay: Promise<Result> | undefined;

  return () => {
    underWay ??= operation().finally(() => {
      underWay = undefined;
    });
    return underWay;
  };
}
