const WIDTH = 720;

/** Ground and text. */
const TONES = [
  ['#D2F7E7', '#00464F'],
  ['#FBEBB7', '#5A3B00'],
  ['#ebf6fa', '#004d6e'],
  ['#F5EBF1', '#5A3F68'],
  ['#FFF3F2', '#8A1240'],
] as const;

/** "Knee inside midline of foot" */
function inWords(part: string): string {
  const words = part.replaceAll('_', ' ').replaceAll(/(?<=[a-z])(?=[A-Z])/g, ' ');
  return words.charAt(0).toUpperCase() + words.slice(1).toLowerCase();
}

/** What a name of several parts says, such as "lena--rep_counting--squat_front--half_way--A". */
export function readCard(name: string): string[] | undefined {
  const parts = name.split('--').filter((part) => !['any', 'not_defined'].includes(part));
  return name.includes('--') ? parts.map(inWords) : undefined;
}

/** The text of a vector picture that tells a clip's name, for clips that must be told apart. */
export function drawCard(name: string, ratio: number): string | undefined {
  const [who = '', what = '', ...details] = readCard(name) ?? [];
  if (!what) return undefined;

  const height = Math.round(WIDTH / ratio);
  const letters = name.split('').reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const [ground, ink] = TONES[letters % TONES.length] ?? TONES[0];
  const line = (text: string, y: number, size: number) => {
    const safe = text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
    return `<text x="${WIDTH / 2}" y="${Math.round(y * height)}" font-size="${size}">${safe}</text>`;
  };
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}" viewBox="0 0 ${WIDTH} ${height}">`,
    `<rect width="${WIDTH}" height="${height}" fill="${ground}"/>`,
    `<g fill="${ink}" font-family="sans-serif" text-anchor="middle">`,
    line(who, 0.28, 28),
    line(what, 0.48, 56),
    ...details.map((detail, index) => line(detail, 0.64 + 0.1 * index, 30)),
    '</g></svg>',
  ].join('');
}
