/**
 * Turns a name and a ratio into a landscape that is the same each time. The start of the name
 * picks the colors, with those of the day for a name that fits none. Positions and shapes come
 * from a row of numbers seeded by the whole name. The hills take their numbers first and the sun
 * takes the next ones, so another order of rolls would change the pictures.
 */
interface Tones {
  sky: string;
  sun: string;
  /** The colors of the hills, from far to near. */
  hills: string[];
}

const DAY: Tones = { sky: '#FBEBB7', sun: '#FFCF36', hills: ['#8FE4C1', '#008673', '#00464F'] };

const TONES_BY_SUBJECT: Record<string, Tones> = {
  sleep: { sky: '#232B62', sun: '#FBEBB7', hills: ['#3F4B97', '#646EAC', '#808CB8'] },
  activity: { sky: '#FFF3F2', sun: '#FFB957', hills: ['#FFCFCF', '#FF7897', '#E31F64'] },
  mind: { sky: '#ebf6fa', sun: '#FBEBB7', hills: ['#82c8e3', '#0087b4', '#004d6e'] },
  body: { sky: '#F5EBF1', sun: '#FFB957', hills: ['#EBD6E4', '#9C6CA6', '#715882'] },
};

const WIDTH = 720;

/** Whole numbers that are the same for a name on every machine. */
function diceFor(name: string) {
  let state = 7;
  for (const letter of name) state = Math.imul(state ^ letter.charCodeAt(0), 0x01000193);

  return (least: number, most: number) => {
    // The sum can outgrow 32 bits, but the shift below and the next Math.imul both wrap it. The
    // fraction is at least 0 and below 1.
    state = Math.imul(state, 1_664_525) + 1_013_904_223;
    return Math.round(least + ((state >>> 0) / 2 ** 32) * (most - least));
  };
}

/** Sky, sun and three layers of hills, as the text of a vector picture. */
export function drawLandscape(name: string, ratio: number): string {
  const subject = Object.entries(TONES_BY_SUBJECT).find(([word]) => name.startsWith(word));
  const { sky, sun, hills } = subject?.[1] ?? DAY;
  const roll = diceFor(name);
  const height = Math.round(WIDTH / ratio);
  const shorterSide = Math.min(WIDTH, height);

  const ridges = hills.map((color, index) => {
    const level = Math.round(height * (0.56 + 0.15 * index));
    // Y grows downwards, so a negative bend makes a ridge rise first and then dip. The middle
    // ridge does the opposite.
    const bend = roll(0.14 * shorterSide, 0.22 * shorterSide) * (index % 2 === 0 ? -1 : 0.8);
    const half = roll(0.5 * WIDTH, 0.7 * WIDTH);
    // A ridge is two halves long, which is at least the width. With a half of 400 it starts
    // between -80 and 0 and ends between 720 and 800, so no edge stays bare.
    const start = roll(WIDTH - 2 * half, 0);
    return `<path d="M${start} ${level}q${half / 2} ${Math.round(bend)} ${half} 0t${half} 0V${height}H${start}z" fill="${color}"/>`;
  });

  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}" viewBox="0 0 ${WIDTH} ${height}">`,
    `<rect width="${WIDTH}" height="${height}" fill="${sky}"/>`,
    `<circle cx="${roll(0.2 * WIDTH, 0.8 * WIDTH)}" cy="${roll(0.3 * height, 0.42 * height)}" r="${Math.round(0.15 * shorterSide)}" fill="${sun}"/>`,
    ...ridges,
    '</svg>',
  ].join('');
}
