/*
 * Lays out the drawings of the nutrition package on shelves, sorted by patterns on their export
 * names.
 */
import * as pictures from '#nutrition/pictures';

import { PictureShelves } from '../PictureShelves';

// The pictures without those of the media services.
const { getPictureUrl: _1, FtueHeroVideo: _2, ...drawings } = pictures;

/**
 * The second pattern matches anywhere in a name, so AdherenceCheckboxEmpty fits it; the last one
 * matches every name, also those that fit an earlier shelf.
 */
const SHELVES = [
  { title: 'Pictures', names: /^(Nutrition|Tip)/, place: '50%', width: '100%' },
  { title: 'Choices', names: /Checkbox|RadioButton/, place: '25%' },
  { title: 'Icons', names: /./, place: '25%' },
] as const;

export default function NutritionPictures() {
  return <PictureShelves pictures={drawings} shelves={SHELVES} needDark={/White$/} />;
}
