/*
 * Maps purposes, such as body text or a page's background, to color tokens. A full regular set
 * comes first, and the lite look's colors are spread over it, so a purpose without a lite color
 * keeps its regular one.
 */
import { colorTokens } from './colorTokens';
import { selectForMireoLite } from './mireoLite';

/**
 * This set defines which purposes exist, so a new one has to be added here first.
 */
const regular = {
  baseText: colorTokens.coreDark,
  brandText: colorTokens.brand700,
  secondaryText: colorTokens.core700,
  lightText: colorTokens.coreWhite,
  lightBaseLink: colorTokens.brand600,
  lightActiveLink: colorTokens.brand500,
  lightInactiveLink: colorTokens.core600,
  lightSelectedLink: colorTokens.brand300,
  darkBaseLink: colorTokens.coreWhite,
  darkActiveLink: colorTokens.brand300,
  darkInactiveLink: colorTokens.core600,
  textHeaderPrimary: colorTokens.brand700,
  textHeaderSecondary: colorTokens.core700,
  numbersLightBackground: colorTokens.coreDark,
  numbersDarkBackground: colorTokens.coreWhite,
  unitsLightBackground: colorTokens.core800,
  unitsDarkBackground: colorTokens.core300,
  headerBackground: colorTokens.core100,
  primaryBackground: colorTokens.coreWhite,
  secondaryBackground: colorTokens.core000,
  alternateBackground: colorTokens.brand000,
};

/**
 * Lists just the differences: `baseText` becomes `patchText1`, while `lightActiveLink` is absent
 * and stays `brand500`. `satisfies` rejects a purpose that the regular set lacks, so a misspelled
 * key fails the type check.
 */
const lite = {
  baseText: colorTokens.patchText1,
  brandText: colorTokens.patchText1,
  secondaryText: colorTokens.patchText2,
  lightBaseLink: colorTokens.patchText1,
  lightInactiveLink: colorTokens.core400,
  lightSelectedLink: colorTokens.core800,
  darkActiveLink: colorTokens.coreWhite,
  darkInactiveLink: colorTokens.core400,
  textHeaderPrimary: colorTokens.patchText1,
  textHeaderSecondary: colorTokens.patchText1,
  numbersLightBackground: colorTokens.patchText1,
  unitsLightBackground: colorTokens.patchText1,
  unitsDarkBackground: colorTokens.coreWhite,
  headerBackground: colorTokens.coreWhite,
  alternateBackground: colorTokens.core100,
} satisfies Partial<typeof regular>;

/** Colors by their purpose. */
export const derivativeColors = { ...regular, ...selectForMireoLite(lite, undefined) };
