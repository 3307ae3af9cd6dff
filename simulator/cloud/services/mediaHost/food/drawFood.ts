import { drawTable, svg } from './drawTable';
import {
  apple,
  avocado,
  beans,
  beet,
  berries,
  bread,
  broccoli,
  carrot,
  cheese,
  cloche,
  cup,
  egg,
  fish,
  oil,
  place,
  pot,
  salad,
  steak,
  stopwatch,
  tomato,
} from './things';

/** A small drawing without a ground, for a button. */
const drawIcon = (thing: string, scale = 0.7) => svg(80, 48, place(thing, 40, 46, scale));

const PICTURES = {
  // The icons for breakfast, lunch, dinner and snack; vegetarian and quick; and any course.
  'bqdaazzjdp.svg': () => drawIcon(cup, 0.55),
  'wiypepkkxz.svg': () => drawIcon(salad, 0.41),
  'lpfvizqumo.svg': () => drawIcon(pot, 0.54),
  'svqtcaasvb.svg': () => drawIcon(apple, 0.7),
  'mgqivgeyec.svg': () => drawIcon(carrot, 0.43),
  'bvutvzoede.svg': () => drawIcon(stopwatch, 0.62),
  'fpgzpmkljw.png': () => drawIcon(cloche, 0.65),

  // Pictures of the eating styles, from classic to vegan.
  'gaeybvzkyv.jpg': () =>
    drawTable({
      wall: '#FBEBB7',
      top: '#FFCF36',
      things: [
        [bread, 70, 0.95],
        [salad, 168, 1.05],
        [apple, 262, 1.1],
      ],
    }),
  'cvhgigxisk.jpg': () =>
    drawTable({
      wall: '#ebf6fa',
      top: '#82c8e3',
      things: [
        [oil, 66, 1.1],
        [fish, 168, 1.2],
        [tomato, 262, 1.1],
      ],
    }),
  'ugezqayemi.jpg': () =>
    drawTable({
      wall: '#E6E8F0',
      top: '#808CB8',
      things: [
        [fish, 78, 1],
        [berries, 184, 0.95],
        [beet, 272, 1],
      ],
    }),
  'iqgtlsnvju.jpg': () =>
    drawTable({
      wall: '#FFF3F2',
      top: '#FFB957',
      things: [
        [carrot, 64, 1.05],
        [cheese, 158, 1.15],
        [egg, 254, 1.1],
      ],
    }),
  'yywkikfwmi.jpg': () =>
    drawTable({
      wall: '#F5EBF1',
      top: '#9C6CA6',
      things: [
        [broccoli, 66, 1.25],
        [steak, 164, 1.2],
        [apple, 260, 1.05],
      ],
    }),
  'iqoqrvqgbg.jpg': () =>
    drawTable({
      wall: '#D2F7E7',
      top: '#8FE4C1',
      things: [
        [egg, 70, 1.1],
        [avocado, 156, 1.25],
        [cheese, 256, 0.9],
      ],
    }),
  'xanbnqcihb.jpg': () =>
    drawTable({
      wall: '#C2FFDF',
      top: '#11A69A',
      things: [
        [broccoli, 62, 1.25],
        [beans, 164, 1.05],
        [carrot, 264, 1.05],
      ],
    }),
  // This picture stands for the science behind the eating styles.
  'qqkompkkhx.png': () =>
    drawTable({
      width: 750,
      height: 316,
      wall: '#D2F7E7',
      top: '#008673',
      things: [
        [bread, 120, 1.5],
        [avocado, 262, 1.9],
        [salad, 412, 1.5],
        [egg, 562, 1.7],
        [carrot, 668, 1.8],
      ],
    }),

  // This picture is for people who have no menu yet.
  'hub-card.svg': () =>
    drawTable({
      width: 174,
      height: 142,
      wall: '#FBEBB7',
      top: '#FFB957',
      things: [[salad, 87, 0.7]],
    }),
  'qjjhqibzmy.jpg': () =>
    drawTable({
      width: 324,
      height: 270,
      wall: '#FBEBB7',
      top: '#FFB957',
      things: [
        [oil, 48, 1.35],
        [salad, 164, 1.15],
        [carrot, 282, 1.4],
      ],
    }),
  'hzjsxvjsuq.jpg': () =>
    drawTable({
      width: 240,
      height: 240,
      wall: '#D2F7E7',
      top: '#8FE4C1',
      things: [
        [broccoli, 34, 1.1],
        [salad, 122, 1.1],
        [tomato, 212, 1.1],
      ],
    }),
};

const byName = new Map<string, () => string>(Object.entries(PICTURES));

/** The picture that the application knows by this file name, or undefined for another. */
export const drawFood = (file: string) => byName.get(file)?.();
