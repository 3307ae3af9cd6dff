import { rivuzeColorsV2 as colors } from '#ui/tokens';

export interface PictureTones {
  disc: string;
  light: string;
  main: string;
  dark: string;
  accent: string;
  /** The color of the flat shadow below the object. */
  shadow: string;
}

// A fixed dark green. The lite look turns both normal greens into the same black, in which an
// object would lose its shape.
const DEEP_GREEN = '#00464F';
const DARKEST_GREEN = '#002F36';

function tones(
  disc: string,
  light: string,
  main: string,
  dark: string,
  accent: string,
  shadow: string,
): PictureTones {
  return { disc, light, main, dark, accent, shadow };
}

/** The colors of all pictures, with an entry for each subject. */
export const pictureTones = {
  band: tones(
    colors.brand100,
    colors.brand650,
    DEEP_GREEN,
    DARKEST_GREEN,
    colors.brand300,
    colors.brand250,
  ),
  activity: tones(
    colors.tropical100,
    colors.tropical250,
    colors.tropical400,
    colors.tropical600,
    colors.coreWhite,
    colors.tropical200,
  ),
  night: tones(
    colors.space500,
    colors.space300,
    colors.space460,
    colors.space200,
    colors.desert200,
    colors.space300,
  ),
  food: tones(
    colors.desert200,
    colors.brand650,
    DEEP_GREEN,
    colors.tropical300,
    colors.desert300,
    colors.desert400,
  ),
  mind: tones(
    colors.ocean100,
    colors.ocean200,
    colors.ocean300,
    colors.ocean500,
    colors.desert200,
    colors.ocean200,
  ),
  body: tones(
    colors.alpine200,
    colors.alpine300,
    colors.alpine400,
    colors.alpine600,
    colors.desert400,
    colors.alpine300,
  ),
  trouble: tones(
    colors.core300,
    colors.coreWhite,
    colors.core400,
    DEEP_GREEN,
    colors.toneDomain,
    colors.core400,
  ),
};

export type PictureSubject = keyof typeof pictureTones;
