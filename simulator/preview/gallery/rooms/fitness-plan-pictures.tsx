/*
 * Sorts the fitness plan's exported pictures onto titled shelves by their names and has
 * PictureShelves draw them.
 */
import * as pictures from '#fitness-plan/pictures';

import { PictureShelves } from '../PictureShelves';

/**
 * The last pattern also matches names that the shelves above it take.
 */
const SHELVES = [
  { title: 'Scenes', names: /^Photo/, place: '50%', width: '100%' },
  {
    title: 'Pictures',
    names: /^(PFPHubNoPlan|BlurredGraph|DadeResultsEducation)/,
    place: '50%',
    width: '100%',
  },
  { title: 'Choices', names: /Checkbox|RadioButton/, place: '25%' },
  { title: 'Icons', names: /./, place: '25%' },
] as const;

export default function FitnessPlanPictures() {
  return <PictureShelves pictures={pictures} shelves={SHELVES} needDark={/White$/} />;
}
