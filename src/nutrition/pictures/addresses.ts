import { buildSettings } from '#platform/utilities';

const FILM_POSTER = 'hzjsxvjsuq.jpg';

/** What nutrition shows of the media host's pictures. */
export type PictureFile =
  // Meals, in the order of the day, then the other popular categories.
  | 'bqdaazzjdp.svg'
  | 'wiypepkkxz.svg'
  | 'lpfvizqumo.svg'
  | 'svqtcaasvb.svg'
  | 'mgqivgeyec.svg'
  | 'bvutvzoede.svg'
  // Courses.
  | 'fpgzpmkljw.png'
  // Eating styles, from classic to vegan, and the science behind them.
  | 'gaeybvzkyv.jpg'
  | 'cvhgigxisk.jpg'
  | 'ugezqayemi.jpg'
  | 'iqgtlsnvju.jpg'
  | 'yywkikfwmi.jpg'
  | 'iqoqrvqgbg.jpg'
  | 'xanbnqcihb.jpg'
  | 'qqkompkkhx.png'
  // For who has no menu yet: the card of the domain hub, the way to recipes, the introduction film.
  | 'hub-card.svg'
  | 'qjjhqibzmy.jpg'
  | typeof FILM_POSTER;

/** The address of a picture. */
export function getPictureUrl(file: PictureFile): string {
  const folder = file === FILM_POSTER ? '2953-69522' : '3650-68846';
  return `https://${buildSettings.get('nutritionPictureHost')}/images/G/01/${folder}/${file}`;
}
