/*
 * Builds the ids of content pictures and films, and reads such an id back into addresses: one that
 * ends in seconds gets a clip with its picture, any other gets the picture alone.
 */
import { isLogo } from '../mediaHost/drawLogo';
import { mediaAddresses } from '../mediaHost/mediaAddresses';

/**
 * The name is matched lazily, so that "activity-yoga-30s" splits into "activity-yoga" and "30"
 * instead of keeping the ending in the name.
 */
const FORM = /^orvel\.media\.content\.(.+?)(?:-(\d+)s)?$/;

/** The catalog's contents are many, so their ids tell what is seen: "activity-yoga". */
export const pictureIdOf = (name: string) => `orvel.media.content.${name}`;

export const filmIdOf = (name: string, seconds: number) => `${pictureIdOf(name)}-${seconds}s`;

export function describeContentMedia(id: string) {
  const [, name, seconds] = FORM.exec(id) ?? [];
  if (!name) return undefined;
  const location = mediaAddresses.picture(name, isLogo(name) ? 1 : undefined);
  if (!seconds) return { Mediora: { location } };

  return {
    JWPlayer: {
      id,
      location: mediaAddresses.clip(name, Number(seconds)),
      metadata: { mediaId: `media-${name}`, imageLink: location },
    },
    Mediora: { location },
  };
}
