/*
 * Makes the shapes of single objects as text, without the picture around them. `drawSubject` calls
 * the chosen one with the tones of the name, and `drawCanvas` adds the ground and the disc behind
 * it. Shapes are painted in the order of the text, so moving a line can hide a part. `LINE` sets
 * no color, and a path that uses it has to bring its own `stroke` to be seen. `camera` differs in
 * that it takes another drawing and shrinks it into a phone: x 120 stays at 48 + 0.6 × 120 = 120,
 * and the line at 150 moves up to 138.
 */
import type { Tones } from './tones';

// Things on a canvas of 240 by 180, standing on the line at 150 and lit from the left.

export const LINE = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

/** Either band on its charger, whose cable leaves the picture. The sign covers what differs. */
export const charging = () => `
  <path d="M176 150h40q24 0 44 14t60 14" fill="none" stroke="#00464F" stroke-width="5"/>
  <rect x="52" y="143" width="136" height="14" rx="7" fill="#11A69A"/>
  <g transform="translate(120 78) rotate(-14)">
    <path d="M-66 0v44a66 22 0 0 0 132 0V0z" fill="#00464F"/>
    <path d="M-66 0v44a66 22 0 0 0 34 19.24V0z" fill="#006A63"/>
    <ellipse rx="66" ry="24" fill="#002F36"/>
    <path d="M-65 0a65 24 0 0 0 130 0" fill="none" stroke="#11A69A" stroke-width="3"/>
  </g>
  <circle cx="131" cy="123" r="18" fill="#FFCF36"/>
  <path d="M134 110l-13 16h9l-3 11 13-16h-9z" fill="#00464F"/>`;

/** A beating heart that sends waves to both sides. */
export const heart = () => `
  <g fill="none" stroke-width="6" stroke-linecap="round">
    <path d="M58 60a62 62 0 0 0 0 52M182 60a62 62 0 0 1 0 52" stroke="#E31F64"/>
    <path d="M40 48a84 84 0 0 0 0 76M200 48a84 84 0 0 1 0 76" stroke="#FF7897"/>
  </g>
  <path d="M120 134C93 115 72 98 72 75a25 25 0 0 1 48-12 25 25 0 0 1 48 12c0 23-21 40-48 59z" fill="#E31F64"/>
  <path d="M120 134C93 115 72 98 72 75a25 25 0 0 1 28-25c-16 20-9 54 20 84z" fill="#FF7897"/>
  <path d="M88 89h16l8-15 13 31 9-16h18" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The sole comes last and begins at 138, so it covers the lower edge of the upper, which ends at
 * 140. Its color is fixed and doesn't follow the tones.
 */
export const shoe = ({ light, main, dark }: Tones) => `
  <path d="M48 84q0-12 12-10 18 8 36-4 6-4 12 2 26 28 66 32 22 4 22 30v6H48z" fill="${main}"/>
  <path d="M48 84q0-12 12-10 6 3 12 2 4 34-2 64H48z" fill="${dark}"/>
  <path d="M156 140q0-30 24-36 16 6 16 30v6z" fill="${light}"/>
  <path d="M106 90l10-8M118 100l10-8M131 108l9-9" ${LINE} stroke="#fff" stroke-width="5"/>
  <rect x="44" y="138" width="156" height="12" rx="6" fill="#00464F"/>`;

/**
 * The steps are 26 high, with their tops at 124, 98, 72 and 46. The light treads repeat these
 * numbers, so both paths must change together.
 */
export const stairs = ({ light, main, accent }: Tones) => `
  <path d="M62 150v-26h30V98h30V72h30V46h34v104z" fill="${main}"/>
  <path d="M62 124h30v8H62zM92 98h30v8H92zM122 72h30v8h-30zM152 46h34v8h-34z" fill="${light}"/>
  <path d="M66 82l40-40M82 40h26v26" ${LINE} stroke="${accent}" stroke-width="8"/>`;

/**
 * The weights mirror each other around 120, but the light strip is on the left edge of both, where
 * the light comes from.
 */
export const dumbbell = ({ light, main, dark }: Tones) => `
  <rect x="80" y="92" width="80" height="14" rx="7" fill="${dark}"/>
  <rect x="66" y="54" width="24" height="92" rx="10" fill="${main}"/>
  <rect x="66" y="54" width="10" height="92" rx="5" fill="${light}"/>
  <rect x="150" y="54" width="24" height="92" rx="10" fill="${main}"/>
  <rect x="150" y="54" width="10" height="92" rx="5" fill="${light}"/>
  <rect x="48" y="72" width="16" height="56" rx="8" fill="${dark}"/>
  <rect x="176" y="72" width="16" height="56" rx="8" fill="${dark}"/>`;

/**
 * The handle is drawn first, and its ends at 86 disappear behind the body, whose round top reaches
 * about 72.
 */
export const kettlebell = ({ light, main, dark }: Tones) => `
  <path d="M98 86q-14-52 22-52t22 52" ${LINE} stroke="${dark}" stroke-width="14"/>
  <path d="M92 150a44 44 0 1 1 56 0z" fill="${main}"/>
  <path d="M92 150a44 44 0 0 1 16-76q-20 34 0 76z" fill="${light}"/>`;

/** A phone that sees somebody exercise. */
export const camera = (draw: (tones: Tones) => string) => (tones: Tones) =>
  `
  <rect x="78" y="14" width="84" height="136" rx="12" fill="#232F3E"/>
  <rect x="84" y="21" width="72" height="122" rx="6" fill="#fff"/>
  <g transform="translate(48 48) scale(.6)">${draw(tones)}</g>
  <path d="M92 44V29h15M148 44V29h-15M92 120v15h15M148 120v15h-15" ${LINE} stroke="${tones.accent}" stroke-width="4"/>`;

/**
 * Two arcs between the same two points make the crescent: one of radius 50 on the outside and one
 * of 42 back on the inside. `nights` in `bedside.ts` uses this moon too, at a smaller scale.
 */
export const moon = ({ accent, light }: Tones) => `
  <path d="M134 34a50 50 0 1 0 38 74 42 42 0 0 1-38-74z" fill="${accent}"/>
  <circle cx="160" cy="58" r="4" fill="${light}"/>
  <circle cx="180" cy="78" r="3" fill="${light}"/>
  <circle cx="72" cy="40" r="3" fill="${light}"/>`;

/**
 * Each band starts 18 lower than the one before and is painted over it. `t` mirrors the curve
 * before it, so crests and troughs take turns, four times 37 wide from 46 to 194.
 */
export const waves = ({ light, main, dark, accent }: Tones) => `
  <circle cx="146" cy="62" r="22" fill="${accent}"/>
  <path d="M46 92q18-16 37 0t37 0 37 0 37 0v24H46z" fill="${light}"/>
  <path d="M46 110q18-16 37 0t37 0 37 0 37 0v24H46z" fill="${main}"/>
  <path d="M46 128q18-16 37 0t37 0 37 0 37 0v15q-6 7-12 7H58q-6 0-12-7z" fill="${dark}"/>`;

/**
 * The lower drops start halfway between the upper ones: 100 lies between 88 and 112. Their round
 * ends come down to 150.
 */
export const rain = ({ light, main, accent }: Tones) => `
  <path d="M82 96a24 24 0 0 1 2-48 38 38 0 0 1 70-6 28 28 0 0 1 8 54z" fill="${light}"/>
  <path d="M88 112l-7 16M112 112l-7 16M136 112l-7 16M160 112l-7 16" ${LINE} stroke="${main}" stroke-width="6"/>
  <path d="M100 136l-5 11M124 136l-5 11M148 136l-5 11" ${LINE} stroke="${accent}" stroke-width="6"/>`;

/**
 * Each gust is a straight line that ends in an arc. The first curls up and the other two curl
 * down; the missing fill in `LINE` keeps the curls open.
 */
export const wind = ({ light, main, accent }: Tones) => `
  <path d="M56 74h78a17 17 0 1 0-16-24" ${LINE} stroke="${light}" stroke-width="9"/>
  <path d="M46 96h120a18 18 0 1 1-16 27" ${LINE} stroke="${main}" stroke-width="9"/>
  <path d="M66 118h46a14 14 0 1 1-12 21" ${LINE} stroke="${accent}" stroke-width="9"/>`;

/**
 * The light shape is exactly the left half of the first tree, cut at its trunk at 88. The dark
 * tree comes last and so stands in front.
 */
export const trees = ({ light, main, dark }: Tones) => `
  <path d="M88 150V120M150 150V124" stroke="${dark}" stroke-width="9"/>
  <path d="M88 30l34 54H104l26 44H46l26-44H54z" fill="${main}"/>
  <path d="M88 30v98H46l26-44H54z" fill="${light}"/>
  <path d="M150 62l26 40h-12l20 32h-68l20-32h-12z" fill="${dark}"/>`;

/**
 * The pages mirror each other around the spine at 120. The small moon's path begins at 160, 44,
 * but its `transform` moves that point to 120, 50, above the spine.
 */
export const book = ({ light, main, dark, accent }: Tones) => `
  <path d="M48 62q40-14 72 6v76q-32-20-72-6z" fill="${light}"/>
  <path d="M192 62q-40-14-72 6v76q32-20 72-6z" fill="${main}"/>
  <path d="M62 82q22-6 44 4M62 100q22-6 44 4M134 86q22-10 44-4M134 104q22-10 44-4" ${LINE} stroke="${dark}" stroke-width="5"/>
  <path d="M160 44a16 16 0 1 0 12-22 13 13 0 0 1-12 22z" fill="${accent}" transform="translate(-40 6)"/>`;

/** Breathing: rings that grow with each breath. */
export const breath = ({ light, main, accent }: Tones) => `
  <circle cx="120" cy="86" r="60" fill="${light}" opacity=".45"/>
  <circle cx="120" cy="86" r="44" fill="${light}"/>
  <circle cx="120" cy="86" r="29" fill="${main}"/>
  <circle cx="120" cy="86" r="13" fill="${accent}"/>`;

/** Box breathing: in, hold, out, hold. */
export const square = ({ light, main, accent }: Tones) => `
  <rect x="76" y="42" width="88" height="88" rx="14" fill="${light}"/>
  <path d="M76 116V56a14 14 0 0 1 14-14h60a14 14 0 0 1 14 14v30" ${LINE} stroke="${main}" stroke-width="9"/>
  <circle cx="164" cy="88" r="12" fill="${accent}"/>`;

/**
 * The beam widens from the shade to the line at 150, and the bulb is painted over its tip. The
 * cord starts at 0, which is the picture's upper edge at 16 to 9.
 */
export const lamp = ({ light, main, accent }: Tones) => `
  <path d="M120 70L60 150H180z" fill="${accent}" opacity=".35"/>
  <path d="M120 0V32" stroke="${main}" stroke-width="5"/>
  <path d="M96 32h48l20 38H76z" fill="${main}"/>
  <path d="M96 32h18L98 70H76z" fill="${light}"/>
  <path d="M104 70a16 16 0 0 0 32 0z" fill="${accent}"/>`;

/**
 * The posts come first, so the mattress covers them where they meet. The blanket ends at 190, as
 * the mattress does, and leaves the pillow free.
 */
export const bed = ({ light, main, dark, accent }: Tones) => `
  <path d="M50 62V150M190 112V150" ${LINE} stroke="${dark}" stroke-width="10"/>
  <rect x="50" y="112" width="140" height="24" rx="4" fill="${main}"/>
  <path d="M96 112q0-24 24-24h50q20 0 20 24z" fill="${dark}"/>
  <rect x="58" y="92" width="38" height="20" rx="9" fill="${light}"/>
  <path d="M150 64a18 18 0 1 0 14-28 15 15 0 0 1-14 28z" fill="${accent}"/>`;

/**
 * The cross is no shape of its own: it is the frame showing through the gaps of 8 between the
 * panes. The sun is in the middle of the upper right pane. Within this module the name hides the
 * global `window`.
 */
export const window = ({ light, main, accent }: Tones) => `
  <rect x="74" y="28" width="92" height="108" rx="8" fill="${main}"/>
  <path d="M82 36h34v42H82zM124 36h34v42h-34zM82 86h34v42H82zM124 86h34v42h-34z" fill="${light}"/>
  <circle cx="141" cy="57" r="11" fill="${accent}"/>
  <rect x="62" y="136" width="116" height="12" rx="6" fill="${main}"/>`;

/**
 * The stroke comes last and runs from 70 to 170, beyond both sides of the phone (88 to 152), so
 * that it crosses the phone out.
 */
export const phoneAside = ({ light, main, dark, accent }: Tones) => `
  <rect x="88" y="26" width="64" height="124" rx="12" fill="${main}"/>
  <rect x="94" y="34" width="52" height="106" rx="6" fill="${dark}"/>
  <path d="M122 66a22 22 0 1 0 12 34 19 19 0 0 1-12-34z" fill="${accent}"/>
  <path d="M70 134L170 40" ${LINE} stroke="${light}" stroke-width="8"/>`;

/**
 * Both hands start from the middle at 120, 90. The long one points straight up and the short one
 * goes 20 right and 12 down, which reads as four o'clock.
 */
export const clock = ({ light, main, accent }: Tones) => `
  <path d="M92 138l-10 12M148 138l10 12" ${LINE} stroke="${main}" stroke-width="9"/>
  <circle cx="120" cy="90" r="56" fill="${main}"/>
  <circle cx="120" cy="90" r="44" fill="${light}"/>
  <path d="M120 62v28l20 12" ${LINE} stroke="#3F4B97" stroke-width="8"/>
  <path d="M72 42l16-14M168 42l-16-14" ${LINE} stroke="${accent}" stroke-width="10"/>`;

/**
 * Has to come before what is said in it. Without its tail the bubble reaches from 38 to 118, so
 * its middle is at 120, 78.
 */
const bubble = (color: string) =>
  `<path d="M68 38h104a16 16 0 0 1 16 16v48a16 16 0 0 1-16 16h-48l-26 26v-26H68a16 16 0 0 1-16-16V54a16 16 0 0 1 16-16z" fill="${color}"/>`;

/**
 * The heart's point at 104 leaves 14 of the bubble free below it.
 */
export const thanks = ({ main, accent }: Tones) => `${bubble(main)}
  <path d="M120 104c-18-13-28-22-28-35a14 14 0 0 1 28-6 14 14 0 0 1 28 6c0 13-10 22-28 35z" fill="${accent}"/>`;

/**
 * The bars run from 62 to 94, around the bubble's middle at 78. Each is 12 wide and 12 from the
 * center line, which leaves a gap of 12.
 */
export const pause = ({ dark, accent }: Tones) => `${bubble(dark)}
  <path d="M108 62v32M132 62v32" ${LINE} stroke="${accent}" stroke-width="12"/>`;

/**
 * The light part starts at the same point and with the same curve as the handset, so that their
 * outer edges agree. A change to one needs the other.
 */
export const call = ({ light, main, accent }: Tones) => `
  <path d="M74 44q-10 8-6 26 10 44 58 66 18 8 28-4l8-12-26-20-12 10q-18-10-26-30l12-10-16-30z" fill="${main}"/>
  <path d="M136 52q20 4 24 26M140 30q38 8 44 46" ${LINE} stroke="${accent}" stroke-width="7"/>
  <path d="M74 44q-10 8-6 26 4 18 14 32 2-30-2-58z" fill="${light}"/>`;

/** A list on which three things are ticked. */
export const list = ({ light, main, accent }: Tones) => `
  <rect x="74" y="26" width="92" height="124" rx="10" fill="${main}"/>
  <rect x="84" y="38" width="72" height="100" rx="4" fill="#fff"/>
  ${[58, 86, 114]
    .map(
      (y) =>
        `<path d="M92 ${y}l5 5 9-10" ${LINE} stroke="${accent}" stroke-width="5"/><path d="M116 ${y}h30" ${LINE} stroke="${light}" stroke-width="6"/>`,
    )
    .join('')}`;
