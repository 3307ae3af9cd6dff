import { buildSettings } from '#platform/utilities';

const FILM_POSTER = 'hzjsxvjsuq.jpg';

/** The files that nutrition uses from the media host. */
export type PictureFile =
  // Meals in the order of the day, then the other popular categories:
  | 'bqdaazzjdp.svg'
  | 'wiypepkkxz.svg'
  | 'lpfvizqumo.svg'
  | 'svqtcaasvb.svg'
  | 'mgqivgeyec.svg'
  | 'bvutvzoede.svg'
  // Courses:
  | 'fpgzpmkljw.png'
  // Eating styles, from classic to vegan, and the science behind them:
  | 'gaeybvzkyv.jpg'
  | 'cvhgigxisk.jpg'
  | 'ugezqayemi.jpg'
  | 'iqgtlsnvju.jpg'
  | 'yywkikfwmi.jpg'
  | 'iqoqrvqgbg.jpg'
  | 'xanbnqcihb.jpg'
  | 'qqkompkkhx.png'
  // For people without a menu: the hub's card, the recipe link and the introduction film:
  | 'hub-card.svg'
  | 'qjjhqibzmy.jpg'
  | typeof FILM_POSTER;

/** The address of a picture. */
export function getPictureUrl(file: PictureFile): string {
  const folder = file === FILM_POSTER ? '2953-69522' : '3650-68846';
  return `https://${buildSettings.get('nutritionPictureHost')}/images/G/01/${folder}/${file}`;
}
