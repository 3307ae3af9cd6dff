import { rivuzeColorsV2 } from '#ui/tokens';

/** The color of lights in the night, also in the legend. */
export const lightDisturbanceColor = rivuzeColorsV2.desert300;
