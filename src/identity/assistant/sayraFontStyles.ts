import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

const hint = (fontSize: number, lineHeight: number, letterSpacing = 0) => ({
  fontFamily: fontsV2.pagelyn.italic,
  color: rivuzeColorsV2.baseText,
  fontSize,
  lineHeight,
  letterSpacing,
});

/** Text styles for phrases that people can say to the assistant. */
export const sayraFontStyles = {
  sayraHintHuge: hint(46, 50, -0.6),
  sayraHintExtraLarge: hint(30, 36, -0.2),
  sayraHintLarge: hint(24, 30),
  sayraMedium: hint(19, 24),
  sayraHintBase: hint(15, 20),
  sayraHintSmall: hint(13, 18),
  sayraHintTiny: hint(11, 16),
};
