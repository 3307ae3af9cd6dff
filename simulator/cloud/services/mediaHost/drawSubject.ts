interface Scene {
  ground: string;
  /** On a canvas of 240 by 180, before a disc with its centre at 120, 86. */
  thing: string;
}

/** The band without a screen on its charger, whose cable leaves the picture. */
const CHARGING: Scene = {
  ground: '#D2F7E7',
  thing: `
    <path d="M176 150h40q24 0 44 14t60 14" fill="none" stroke="#00464F" stroke-width="5"/>
    <rect x="52" y="143" width="136" height="14" rx="7" fill="#11A69A"/>
    <g transform="translate(120 78) rotate(-14)">
      <path d="M-66 0v44a66 22 0 0 0 132 0V0z" fill="#00464F"/>
      <path d="M-66 0v44a66 22 0 0 0 34 19.24V0z" fill="#006A63"/>
      <ellipse rx="66" ry="24" fill="#002F36"/>
      <path d="M-65 0a65 24 0 0 0 130 0" fill="none" stroke="#11A69A" stroke-width="3"/>
      <rect x="-23" y="31" width="46" height="28" rx="14" fill="#008673"/>
      <circle cx="11" cy="45" r="3.6" fill="#FFCF36"/>
    </g>
    <circle cx="186" cy="40" r="19" fill="#FFCF36"/>
    <path d="M189 27l-13 16h9l-3 11 13-16h-9z" fill="#00464F"/>`,
};

/** A beating heart that sends waves to both sides. */
const HEART: Scene = {
  ground: '#FFF3F2',
  thing: `
    <g fill="none" stroke-width="6" stroke-linecap="round">
      <path d="M58 60a62 62 0 0 0 0 52M182 60a62 62 0 0 1 0 52" stroke="#E31F64"/>
      <path d="M40 48a84 84 0 0 0 0 76M200 48a84 84 0 0 1 0 76" stroke="#FF7897"/>
    </g>
    <path d="M120 134C93 115 72 98 72 75a25 25 0 0 1 48-12 25 25 0 0 1 48 12c0 23-21 40-48 59z" fill="#E31F64"/>
    <path d="M120 134C93 115 72 98 72 75a25 25 0 0 1 28-25c-16 20-9 54 20 84z" fill="#FF7897"/>
    <path d="M88 89h16l8-15 13 31 9-16h18" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
};

const SCENES = new Map(Object.entries({ charging: CHARGING, heart: HEART }));

/** The text of a vector picture that shows its subject, or nothing for another name. */
export function drawSubject(name: string, ratio: number): string | undefined {
  const scene = SCENES.get(name);
  if (!scene) return undefined;

  const width = 180 * ratio;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${4 * width}" height="720" viewBox="${120 - width / 2} 0 ${width} 180">`,
    `<rect x="${120 - width / 2}" width="${width}" height="180" fill="${scene.ground}"/>`,
    '<circle cx="120" cy="86" r="74" fill="#fff"/>',
    scene.thing,
    '</svg>',
  ].join('');
}
