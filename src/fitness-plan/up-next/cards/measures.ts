/** The width and height of a card's picture. */
export const UP_NEXT_COMPONENT_IMG_SIZE = 72;
/** The width and height of a measurement's round picture, from "BETA 3" on. */
export const UP_NEXT_COMPONENT_IMG_SIZE_BETA_3 = 56;
