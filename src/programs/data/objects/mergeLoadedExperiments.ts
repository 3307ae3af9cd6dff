import type { UserExperimentWrapper } from '#programs/base';

type Wrappers = readonly UserExperimentWrapper[];

const idOf = ({ userExperimentInstance }: UserExperimentWrapper) =>
  userExperimentInstance.experimentInstanceId;
const byId = (wrappers: Wrappers = []) => new Map(wrappers.map((one) => [idOf(one), one]));

/** A list has none. What a program has changed was asked for by itself, and holds on. */
function withKnownResults(loaded: Wrappers, present: Wrappers): Wrappers {
  const known = byId(present);
  return loaded.map((one) => ({ ...one, results: one.results ?? known.get(idOf(one))?.results }));
}

/**
 * What the service has answered, with what the person has done since it was asked: a program that
 * they have started, answered or cancelled meanwhile stays as they have left it.
 */
export function mergeLoadedExperiments(
  whenAsked: Wrappers | undefined,
  present: Wrappers | undefined,
  loaded: Wrappers,
): Wrappers {
  if (!present) return loaded;
  const news = withKnownResults(loaded, present);
  if (present === whenAsked) return news;
  const before = byId(whenAsked);
  const now = byId(present);
  const answered = byId(news);

  const started = present.filter((one) => !before.has(idOf(one)) && !answered.has(idOf(one)));
  const others = news.flatMap((one) => {
    const held = now.get(idOf(one));
    if (!held) return before.has(idOf(one)) ? [] : [one];
    return held === before.get(idOf(one)) ? [one] : [held];
  });
  return [...started, ...others];
}
