import type { UserExperimentWrapper } from '#programs/base';

type Wrappers = readonly UserExperimentWrapper[];

const idOf = ({ userExperimentInstance }: UserExperimentWrapper) =>
  userExperimentInstance.experimentInstanceId;
const byId = (wrappers: Wrappers = []) => new Map(wrappers.map((one) => [idOf(one), one]));

/** Adds known results to a list, which comes without them. */
function withKnownResults(loaded: Wrappers, present: Wrappers): Wrappers {
  const known = byId(present);
  return loaded.map((one) => ({ ...one, results: one.results ?? known.get(idOf(one))?.results }));
}

/**
 * Merges the service's answer with what the person has done since the request. Programs that they
 * have started, answered or canceled meanwhile stay that way.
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
