/**
 * Whether a color with a six-digit code is dark. Other values, such as "transparent", count as
 * light.
 */
export function isDarkColor(color: string): boolean {
  const code = Number.parseInt(color.replace('#', ''), 16);
  if (Number.isNaN(code)) return false;
  return 0.2126 * (code >> 16) + 0.7152 * ((code >> 8) & 255) + 0.0722 * (code & 255) < 100;
}
