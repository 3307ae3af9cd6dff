import { rivuzeColorsV2 } from '#ui/tokens';

/** Of the times at which it was light, and of their entry in the legend. */
export const lightDisturbanceColor = rivuzeColorsV2.desert300;
