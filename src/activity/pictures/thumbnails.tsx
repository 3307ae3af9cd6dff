import type { CreationType, SessionSubtype } from '#platform/health-data';
import type { Picture } from '#ui/icons';

import type { ShapeName } from './shapes';
import { Thumbnail, type Ground } from './Thumbnail';

type Subtype = SessionSubtype | null | undefined;

const SHAPE_OF: Partial<Record<SessionSubtype, ShapeName>> = {
  Running: 'run',
  Walking: 'walk',
  Cycling: 'cycling',
  Yoga: 'yoga',
  Weightlifting: 'weightlifting',
  Baseball: 'baseball',
  Softball: 'baseball',
  Basketball: 'basketball',
  Boxing: 'boxing',
  Climbing: 'climb',
  RockClimbing: 'climb',
  Dancing: 'dance',
  Elliptical: 'elliptical',
  FieldHockey: 'hockey',
  IceHockey: 'hockey',
  Football: 'football',
  FunctionalFitness: 'functionalFitness',
  Golf: 'golf',
  Gymnastics: 'gymnastics',
  Hiking: 'hiking',
  Kayaking: 'kayak',
  MartialArts: 'martialArts',
  Paddleboarding: 'paddleboard',
  Pilates: 'pilates',
  Rowing: 'row',
  Skiing: 'snow',
  Soccer: 'soccer',
  Stairmaster: 'stairs',
  Surfing: 'surf',
  Swimming: 'swim',
  Squash: 'racket',
  Tennis: 'tennis',
  TrackAndField: 'triathlon',
  Triathlon: 'triathlon',
  Volleyball: 'volleyball',
  Badminton: 'badminton',
  Stretching: 'stretch',
  TableTennis: 'tableTennis',
  Hiit: 'hiit',
  MountainBiking: 'mountainBike',
  Barre: 'barre',
  JumpRope: 'jumpRope',
  CrossCountrySki: 'crossCountrySki',
  Housework: 'housework',
  Yardwork: 'yardwork',
  Other: 'other',
};

function shapeOf(subtype: Subtype, creationType?: CreationType | null): ShapeName {
  // If the band says "Other", it couldn't detect the sport. If a person says so, the list didn't
  // have it.
  const isDetected = creationType === 'Automatic' || creationType === 'EditedAutomatic';
  if (!subtype || (subtype === 'Other' && isDetected)) return 'generic';
  return SHAPE_OF[subtype] ?? 'generic';
}

/** Each shape always has the same component, as React would mount a new one at every drawing. */
const pictures = new Map<`${ShapeName} ${Ground}`, Picture>();

function pictureOf(shape: ShapeName, ground: Ground): Picture {
  const key = `${shape} ${ground}` as const;
  const picture: Picture =
    pictures.get(key) ?? ((props) => <Thumbnail {...props} shape={shape} ground={ground} />);
  pictures.set(key, picture);
  return picture;
}

/** The sport's picture for light backgrounds: in activity's color on a disc, 48 wide by default. */
export function mapSessionSubtypeToThumbnail(subtype: Subtype, creationType?: CreationType | null) {
  return pictureOf(shapeOf(subtype, creationType), 'light');
}

/** The sport's picture for dark backgrounds: in white, without a disc. */
export function mapSessionSubtypeToDarkThumbnail(
  subtype: Subtype,
  creationType?: CreationType | null,
) {
  return pictureOf(shapeOf(subtype, creationType), 'dark');
}
