import { mediaAddresses } from '../mediaHost/mediaAddresses';

/** What can be wrong with a film: the service doesn't know it, or its file makes trouble. */
export const filmTroubles = ['unknown', 'missing', 'slow', 'broken'] as const;

export type FilmTrouble = (typeof filmTroubles)[number];

export interface Film {
  /** The film's file has that name: "wall-slide-10s.mp4". */
  name: string;
  seconds: number;
}

export const filmIdOf = ({ name }: Film) => `orvel.media.exercise-${name}`;

/** A film as the media metadata service describes it. The image beside it is its last picture. */
export function describeFilm(film: Film, trouble?: FilmTrouble) {
  if (trouble === 'unknown') return undefined;

  const { name, seconds } = film;
  return {
    JWPlayer: {
      id: filmIdOf(film),
      location: mediaAddresses.clip(trouble ?? name, seconds),
      metadata: { mediaId: `media-${name}`, imageLink: mediaAddresses.picture(name) },
    },
    Mediora: { location: mediaAddresses.picture(`${name}-end`) },
  };
}
