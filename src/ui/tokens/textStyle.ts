export function textStyle(
  fontFamily: string,
  fontSize: number,
  lineHeight: number,
  letterSpacing = 0,
) {
  return { fontFamily, fontSize, lineHeight, letterSpacing };
}
