import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

/** The chosen value's type, as far as the system lets us set it. */
export const fieldText = { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.baseText };
