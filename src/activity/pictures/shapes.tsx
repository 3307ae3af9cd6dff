/*
 * Holds the drawing for each shape name. Most come from lucide, and drawn builds the others from
 * path data and circles. Both kinds are components that take the same props, so Thumbnail can look
 * one up by its name and draw it without knowing where it came from. The names in the table are
 * also the type that the table of sports is checked against, so a shape that is renamed or removed
 * here must be changed there too.
 */
import Activity from 'lucide-react-native/icons/activity';
import Baseball from 'lucide-react-native/icons/baseball';
import Basketball from 'lucide-react-native/icons/basketball';
import BicepsFlexed from 'lucide-react-native/icons/biceps-flexed';
import Broom from 'lucide-react-native/icons/broom';
import Dumbbell from 'lucide-react-native/icons/dumbbell';
import Football from 'lucide-react-native/icons/football';
import HandFist from 'lucide-react-native/icons/hand-fist';
import Kayak from 'lucide-react-native/icons/kayak';
import LandPlot from 'lucide-react-native/icons/land-plot';
import Medal from 'lucide-react-native/icons/medal';
import Mountain from 'lucide-react-native/icons/mountain';
import MountainSnow from 'lucide-react-native/icons/mountain-snow';
import Music from 'lucide-react-native/icons/music';
import PersonCycling from 'lucide-react-native/icons/person-cycling';
import PersonRunning from 'lucide-react-native/icons/person-running';
import PersonSwimming from 'lucide-react-native/icons/person-swimming';
import PersonWalking from 'lucide-react-native/icons/person-walking';
import RugbyBall from 'lucide-react-native/icons/rugby-ball';
import Shovel from 'lucide-react-native/icons/shovel';
import SportShoe from 'lucide-react-native/icons/sport-shoe';
import StairsArrowUpRight from 'lucide-react-native/icons/stairs-arrow-up-right';
import TennisBall from 'lucide-react-native/icons/tennis-ball';
import Timer from 'lucide-react-native/icons/timer';
import Volleyball from 'lucide-react-native/icons/volleyball';
import WavesHorizontal from 'lucide-react-native/icons/waves-horizontal';
import { Circle, Path } from 'react-native-svg';

import { importLineIcon } from '#ui/icons';

/** A circle, such as a head, a ball or a ring. */
type Round = [x: number, y: number, radius?: number];

/**
 * In units of the grid, for circles that give no radius. A head is thus 2.4 units wide, a tenth of
 * the grid, before its line is added.
 */
const HEAD_RADIUS = 1.2;

/**
 * Makes an icon from one path, which holds all the strokes, and any number of circles. Yoga's [12,
 * 5] becomes a circle at 12, 5 with the radius 1.2, while the rings of gymnastics give their own
 * radius of 4. A drawing without circles, such as badminton, is just its path. The circles' x is
 * their React key, so two circles of a drawing need a different x, even if their y differs.
 */
function drawn(lines: string, ...rounds: Round[]) {
  // The path and circles set no color, fill or line width of their own. Call this while the module
  // loads, as SHAPES does, and not during a render: a new component each time would make React
  // mount the drawing again.
  return importLineIcon(() => (
    <>
      <Path d={lines} />
      {rounds.map(([x, y, radius = HEAD_RADIUS]) => (
        <Circle key={x} cx={x} cy={y} r={radius} />
      ))}
    </>
  ));
}

/**
 * Drawings in round lines on a grid of 24: lucide's where it has the sport, and otherwise our own.
 */
export const SHAPES = {
  run: PersonRunning,
  walk: PersonWalking,
  cycling: PersonCycling,
  weightlifting: Dumbbell,
  baseball: Baseball,
  basketball: Basketball,
  boxing: HandFist,
  dance: Music,
  football: RugbyBall,
  functionalFitness: BicepsFlexed,
  golf: LandPlot,
  hiking: Mountain,
  kayak: Kayak,
  snow: MountainSnow,
  soccer: Football,
  stairs: StairsArrowUpRight,
  surf: WavesHorizontal,
  swim: PersonSwimming,
  tennis: TennisBall,
  triathlon: Medal,
  volleyball: Volleyball,
  hiit: Timer,
  housework: Broom,
  yardwork: Shovel,
  other: SportShoe,
  generic: Activity,

  yoga: drawn(
    'M3 14.5 7 13l2-4h6l2 4 4 1.5M12 9v7l-7.5 2.5q-1 2 2 2.5h11q3-.5 2-2.5L12 16',
    [12, 5],
  ),
  climb: drawn(
    'M20 2l-1 7 2 6-1 7M15.5 4 14 8.5 9.5 10l-4 2.5M9.5 10l1 5.5 5-1.5 1.5 4M10.5 15.5 10 22',
    [9, 6],
  ),
  elliptical: drawn(
    'M10 8.5 9 13.5l4 1.5v3.5M9 13.5l-3 4M10 8.5l3.5 2 4.5-1M17.5 5 20 21.5H4M4 17l11 2',
    [10, 4.5],
  ),
  hockey: drawn('M19 3l-7 15q-1 2-3 2H4.5a1.5 1.5 0 0 1 0-3H9l7-14zM16 17.5h5V20h-5z'),
  gymnastics: drawn('M6.5 3v9.5M17.5 3v9.5M3 3h18', [6.5, 16.5, 4], [17.5, 16.5, 4]),
  martialArts: drawn('M8.5 9.5 12 13l9-6M12 13l-1 9M8.5 9.5 13 6.5M8.5 9.5 5 13l-2-1.5', [6, 6.5]),
  paddleboard: drawn(
    'M10 8.5V13l-2 6M10 13l3 2v4M10 8.5l6 1M15 4l4 15M2 19h20q-2 3-6 3H7q-3 0-5-3',
    [10, 4.5],
  ),
  pilates: drawn('M6.5 11l4.5 6L21 7M6.5 11l7-1.5M3 21h18', [4.5, 7.5]),
  row: drawn('M7 8l2 7M7 8.5l6.5 1.5M12.5 7.5 19 22M2 15h20q-1.5 4-5 4H7q-3.5 0-5-4', [6, 4.5]),
  mountainBike: drawn(
    'M3 8.5 8.5 2.5l4 4.5L15 4.5l5 4M5.5 18.5l4-6H16l2.5 6M9.5 12.5l2.5 6 4-6',
    [5.5, 18.5, 3],
    [18.5, 18.5, 3],
  ),
  racket: drawn(
    'M10.7 13.3 3 21M13 4l7 7M10 7l7 7M17 4l-7 7M20 7l-7 7',
    [15, 9, 6],
    [18.5, 19.5, 1.5],
  ),
  badminton: drawn(
    'M9 16h6v2a3 3 0 0 1-6 0zM9 16 5 5l3-2 2 2 2-2 2 2 2-2 3 2-4 11M10 5l1 11M14 5l-1 11',
  ),
  stretch: drawn('M16 2.5q-7 .5-5 7.5l-1 4.5L6 22M10 14.5l5 7.5M11 10l5 2.5-2.5 2.5', [15, 7]),
  tableTennis: drawn('M7.5 13.5a7 7 0 1 1 3 3L6 21l-3-3zM7 8.5l8.5 8.5', [19.5, 19.5, 1.5]),
  barre: drawn('M10 8.5V22M10 9Q4 8.5 4.5 3M10 9l7 3M10 14l-5 2.5 5 2M14 12h8M20 12v10', [10, 4.5]),
  jumpRope: drawn(
    'M3 3h3v6H3zM18 15h3v6h-3zM4.5 9v8a3.75 3.75 0 0 0 7.5 0V7a3.75 3.75 0 0 1 7.5 0v8',
  ),
  crossCountrySki: drawn(
    'M12.5 8 10 13l4 2.5V21M10 13l-4 8M12.5 8l3 3H19l-1.5 7M12.5 8 8 8.5 3 16M2 21h17q2 0 3-2',
    [14, 4.5],
  ),
};

/**
 * Taken from the table, so a new drawing extends it by itself. If SHAPES were annotated with plain
 * string keys, this would accept misspelled names.
 */
export type ShapeName = keyof typeof SHAPES;
