import type { UserExperimentWrapper } from '#programs/base';

type Wrappers = readonly UserExperimentWrapper[];

const idOf = ({ userExperimentInstance }: UserExperimentWrapper) =>
  userExperimentInstance.experimentInstanceId;
const byId = (wrappers: Wrappers = []) => new Map(wrappers.map((one) => [idOf(one), one]));

/**
 * What the service has answered, with what the person has done since it was asked: a program that
 * they have started, answered or cancelled meanwhile stays as they have left it.
 */
export function mergeLoadedExperiments(
  whenAsked: Wrappers | undefined,
  present: Wrappers | undefined,
  loaded: Wrappers,
): Wrappers {
  if (!present || present === whenAsked) return loaded;
  const before = byId(whenAsked);
  const now = byId(present);
  const answered = byId(loaded);

  const started = present.filter((one) => !before.has(idOf(one)) && !answered.has(idOf(one)));
  const others = loaded.flatMap((one) => {
    const held = now.get(idOf(one));
    if (!held) return before.has(idOf(one)) ? [] : [one];
    return held === before.get(idOf(one)) ? [one] : [held];
  });
  return [...started, ...others];
}
