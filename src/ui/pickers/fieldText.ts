import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

/** The text style of the selected value, as far as the system supports it. */
export const fieldText = { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.baseText };
