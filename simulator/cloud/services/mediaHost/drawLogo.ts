const PREFIX = 'logo-';

/** The colors of a logo's ground and letters. */
const TONES = [
  ['#00464F', '#8FE4C1'],
  ['#E31F64', '#FFF3F2'],
  ['#3F4B97', '#FBEBB7'],
  ['#715882', '#F5EBF1'],
  ['#FFB957', '#5A3B00'],
] as const;

export const isLogo = (name: string) => name.startsWith(PREFIX);

/**
 * The initials of "logo-green-kitchen", or undefined for a name that isn't a logo's. Small words
 * have none.
 */
export function drawLogo(name: string): string | undefined {
  if (!isLogo(name)) return undefined;
  const words = name.slice(PREFIX.length).split('-');
  const initials = words
    .filter((word) => word.length > 3)
    .slice(0, 2)
    .map((word) => word.charAt(0).toUpperCase())
    .join('');
  const letters = name.split('').reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const [ground, ink] = TONES[letters % TONES.length] ?? TONES[0];
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="240" height="240" viewBox="0 0 240 240">',
    `<rect width="240" height="240" fill="${ground}"/>`,
    `<text x="120" y="155" font-size="100" font-weight="bold" font-family="sans-serif" text-anchor="middle" fill="${ink}">${initials}</text>`,
    '</svg>',
  ].join('');
}
