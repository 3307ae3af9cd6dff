// Food and what it stands in, as parts of a vector picture. All stand on the line at 0 and have their
// middle there, are up to 120 high, and get their light from the left.

const LINE = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

/**
 * The scale applies around the thing's own 0, and only then is it moved. Its foot therefore stays
 * on y at any size: a tomato 42 high at scale 2 reaches from y up to y - 84.
 */
export const place = (thing: string, x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${thing}</g>`;

/**
 * Later circles cover earlier ones. The places are centres, so a dot reaches its radius further
 * down. Like place and LINE, this must be defined above the drawings, which are put together as
 * the module loads.
 */
const dots = (color: string, radius: number, places: readonly (readonly [number, number])[]) =>
  places.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`).join('');

/**
 * A circle without cx is centred on 0. With its centre at -21 and a radius of 21, it just touches
 * the line.
 */
export const tomato = `
  <circle cy="-21" r="21" fill="#FF5252"/>
  <path d="M-13-27a15 15 0 0 1 9-9" ${LINE} stroke="#FFCFCF" stroke-width="4"/>
  <path d="M-10-42q6 1 10 5 4-4 10-5-3 8-10 8t-10-8z" fill="#006A63"/>`;

/**
 * The tip is at 0, so that a bowl can hide it.
 */
const lettuce = `
  <path d="M0 0c-30-8-38-32-20-52 8-10 32-10 40 0C38-32 30-8 0 0z" fill="#00BD93"/>
  <path d="M0 0v-46M0-14l-14-12M0-22l14-14" ${LINE} stroke="#006A63" stroke-width="3"/>`;

/**
 * The leaves come first, since their lower ends at -66 must vanish under the root, whose top
 * bulges up to -68.
 */
export const carrot = `
  <path d="M-2-66q-16-14-12-32M0-66v-38M2-66q16-14 12-32" ${LINE} stroke="#00BD93" stroke-width="7"/>
  <path d="M-17-62q17-12 34 0Q15-24 0 0-15-24-17-62z" fill="#FF8F00"/>
  <path d="M-17-62q7-6 14-6Q-9-30 0 0-15-24-17-62z" fill="#FFB957"/>
  <path d="M2-48h9M-3-32h8" ${LINE} stroke="#E2401A" stroke-width="3"/>`;

/**
 * The crowns follow the stalk and cover its flat top at -34. Dark dots come before lighter ones,
 * which keeps the light on the left.
 */
export const broccoli = `
  <path d="M-9 0l-5-34h28L9 0z" fill="#8FE4C1"/>
  <path d="M-9 0l-5-34h11L-2 0z" fill="#C2FFDF"/>
  ${dots('#006A63', 16, [
    [19, -44],
    [0, -54],
  ])}
  ${dots('#008673', 16, [[-19, -44]])}
  ${dots('#00BD93', 7, [
    [-23, -50],
    [-4, -62],
  ])}`;

export const egg = `
  <path d="M0 0c-20 0-27-13-27-25 0-18 14-35 27-35s27 17 27 35C27-13 20 0 0 0z" fill="#fff"/>
  <circle cy="-23" r="13" fill="#FFCF36"/>`;

/**
 * The flesh repeats the skin's outline 6 further in at the foot, the sides and the top. Change
 * both paths together, or the rim becomes uneven.
 */
export const avocado = `
  <path d="M0 0c-20 0-31-13-31-29 0-14 12-20 15-37 2-12 8-18 16-18s14 6 16 18c3 17 15 23 15 37C31-13 20 0 0 0z" fill="#006A63"/>
  <path d="M0-6c-16 0-25-10-25-23 0-12 12-19 15-36 1-8 4-13 10-13s9 5 10 13c3 17 15 24 15 36C25-16 16-6 0-6z" fill="#C2FFDF"/>
  <circle cy="-30" r="14" fill="#E2401A"/>
  <circle cx="-4" cy="-34" r="4" fill="#FF7A52"/>`;

/**
 * The tail starts at 34, under a body that reaches 42, so no gap shows. The belly's control point
 * lies at 6, below the line, but the curve itself stays just above 0.
 */
export const fish = `
  <path d="M34-20l28-18q-6 18 0 36z" fill="#E31F64"/>
  <path d="M-58-20Q-26-46 8-38 30-32 42-20 30-8 8-2-26 6-58-20z" fill="#FF7897"/>
  <path d="M-58-20Q-26-46 8-38 30-32 42-20z" fill="#FFCFCF"/>
  <path d="M-28-34q12 14 0 28" ${LINE} stroke="#E31F64" stroke-width="3"/>
  <circle cx="-40" cy="-24" r="3.500" fill="#00464F"/>`;

/**
 * This is 112 high, so its scale needs the most care: at 1.35 it takes up about 151 above the
 * line.
 */
export const oil = `
  <rect x="-8" y="-112" width="16" height="14" rx="3" fill="#E2401A"/>
  <path d="M-6-98H6v18q16 8 16 24v48a8 8 0 0 1-8 8h-28a8 8 0 0 1-8-8v-48q0-16 16-24z" fill="#006A63"/>
  <path d="M-6-98h4v20q-12 8-12 22V0a8 8 0 0 1-8-8v-48q0-16 16-24z" fill="#00BD93"/>
  <rect x="-22" y="-46" width="44" height="26" fill="#FBEBB7"/>
  <ellipse cy="-33" rx="8" ry="6" fill="#00BD93"/>`;

export const bread = `
  <path d="M-52 0a8 8 0 0 1-8-8v-16q0-28 30-28h60q30 0 30 28v16a8 8 0 0 1-8 8z" fill="#FFB957"/>
  <path d="M-52 0a8 8 0 0 1-8-8v-16q0-28 30-28h10Q-40-44-38 0z" fill="#FBEBB7"/>
  <path d="M-14-40l12 14M10-40l12 14M34-38l9 11" ${LINE} stroke="#E2401A" stroke-width="5"/>`;

/**
 * The upper face and the front share the edge at -26, so both must move together.
 */
export const cheese = `
  <path d="M-52-26L34-60q18 8 18 34z" fill="#FBEBB7"/>
  <path d="M-52-26H52V0H-52z" fill="#FFCF36"/>
  ${dots('#FFB957', 6, [
    [-24, -12],
    [26, -14],
  ])}
  <circle cx="2" cy="-8" r="4" fill="#FFB957"/>`;

/**
 * The meat ends at -8, which leaves a strip of the pale rim visible below it.
 */
export const steak = `
  <path d="M-50 0q-16-4-14-26 4-28 40-34 30-4 52 8t34 34q4 18-12 18z" fill="#FFCFCF"/>
  <path d="M-44-8q-12-2-10-18 4-20 32-26 26-4 44 8t28 28q2 8-8 8z" fill="#E2401A"/>
  <path d="M-44-8q-12-2-10-18 4-20 32-26 6-1 10-1-20 18-14 45z" fill="#FF7A52"/>
  <circle cx="8" cy="-30" r="9" fill="#FBEBB7"/>
  <circle cx="8" cy="-30" r="4" fill="#FFB957"/>`;

/**
 * The stalks begin at -44 and the root's top is near -48, so the root must be drawn after them.
 */
export const beet = `
  <path d="M-4-44q-18-14-18-38M0-44v-46M4-44q18-14 18-38" ${LINE} stroke="#008673" stroke-width="8"/>
  <path d="M0 0q-4-6-12-8a22 22 0 1 1 24 0Q4-6 0 0z" fill="#A90067"/>
  <path d="M-12-8a22 22 0 0 1 4-39q-14 16-4 39z" fill="#E31F64"/>`;

export const apple = `
  <path d="M0-44q0-12 8-18" ${LINE} stroke="#00464F" stroke-width="5"/>
  <path d="M4-50q2-14 20-14-2 14-20 14z" fill="#00BD93"/>
  <path d="M0-42c18-10 32 2 30 20S12 2 0-2c-12 4-28-2-30-20s12-30 30-20z" fill="#FF5252"/>
  <path d="M-18-30a14 14 0 0 1 8-7" ${LINE} stroke="#FFCFCF" stroke-width="4"/>`;

/**
 * The rim's upper edge is at -62. Contents show only where they rise above that.
 */
const BOWL = `
  <path d="M-62-54H62C60-18 40 0 0 0S-60-18-62-54z" fill="#00464F"/>
  <path d="M-62-54h30C-32-26-22-6 0 0-40 0-60-18-62-54z" fill="#006A63"/>
  <rect x="-68" y="-62" width="136" height="10" rx="5" fill="#11A69A"/>`;

/**
 * The bowl is drawn last and hides whatever hangs below its rim. A bean at -64 with a radius of 10
 * reaches -54, and the rim covers its lowest 8.
 */
const bowlOf = (content: string) => content + BOWL;

/**
 * Unlike the other things, this reaches 6 below the line. In the salad it's placed at -54, so its
 * lower edge at -48 is behind the bowl.
 */
const carrotSlice = `
  <circle cy="-12" r="18" fill="#FF8F00"/>
  <circle cy="-12" r="9" fill="#FFB957"/>`;

/**
 * Later parts overlap earlier ones: the slice starts at 18 and covers the right edge of the
 * tomato, which ends at 25.
 */
export const salad = bowlOf(
  place(lettuce, -30, -50, 0.9) + place(tomato, 4, -54) + place(carrotSlice, 36, -54),
);

export const beans = bowlOf(
  dots('#E2401A', 10, [
    [-44, -64],
    [-10, -68],
    [24, -66],
    [46, -62],
  ]) +
    dots('#FFCF36', 10, [
      [-28, -70],
      [8, -76],
      [36, -72],
    ]),
);

/**
 * The outermost berry reaches 46 + 12 = 58, still within the bowl's 62. One placed much further
 * out would hang over the side.
 */
export const berries = bowlOf(
  dots('#3F4B97', 12, [
    [-40, -66],
    [-6, -72],
    [30, -68],
  ]) +
    dots('#E31F64', 12, [
      [-22, -76],
      [14, -80],
      [46, -64],
    ]),
);

/**
 * The handle's ends lie inside the body, which is drawn over them. The body alone is centred on 0,
 * and the handle sticks out to the right.
 */
export const cup = `
  <path d="M30-44h8q14 0 14 13T36-18h-8" ${LINE} stroke="#E2401A" stroke-width="7"/>
  <path d="M-34-54h68v30Q34 0 10 0h-20q-24 0-24-24z" fill="#E2401A"/>
  <path d="M-34-54h22v30q0 18 12 24h-10q-24 0-24-24z" fill="#FF7A52"/>
  <path d="M-12-66q-6-8 0-16M10-66q-6-8 0-16" ${LINE} stroke="#829397" stroke-width="5"/>`;

/**
 * The water follows the glass's slanted sides: from 30 at the top to 22 at the foot, they are
 * about 28 apart from the middle at -62.
 */
export const glass = `
  <path d="M-30-84h60L22 0h-44z" fill="#ebf6fa"/>
  <path d="M-28-62h56L22 0h-44z" fill="#82c8e3"/>
  <path d="M-28-62h14L-12 0h-10z" fill="#fff"/>`;

/**
 * Both handles are one line behind the pot, whose sides at 46 leave its ends at 58 showing.
 */
export const pot = `
  <path d="M-58-44H58" ${LINE} stroke="#002F36" stroke-width="9"/>
  <path d="M-46-56h92v44Q46 0 34 0h-68q-12 0-12-12z" fill="#E2401A"/>
  <path d="M-46-56h24V0h-12q-12 0-12-12z" fill="#FF7A52"/>
  <path d="M-50-58a50 18 0 0 1 100 0z" fill="#00464F"/>
  <circle cy="-80" r="6" fill="#00464F"/>`;

/** A dish under its cover. */
export const cloche = `
  <circle cy="-60" r="6" fill="#00464F"/>
  <path d="M-48-10a48 46 0 0 1 96 0z" fill="#008673"/>
  <path d="M-48-10a48 46 0 0 1 44-46q-22 14-24 46z" fill="#8FE4C1"/>
  <rect x="-60" y="-10" width="120" height="10" rx="5" fill="#00464F"/>`;

/**
 * The stem runs down to -54, and the case, whose top is at -56, covers its end. Both hands start
 * at the centre of the dial, at -28.
 */
export const stopwatch = `
  <path d="M-7-66H7M0-64v10" ${LINE} stroke="#00464F" stroke-width="8"/>
  <circle cy="-28" r="28" fill="#E2401A"/>
  <circle cy="-28" r="20" fill="#fff"/>
  <path d="M0-28v-12M0-28l9 6" ${LINE} stroke="#00464F" stroke-width="5"/>`;
