import { colorTokens } from './colorTokens';
import { derivativeColors } from './derivativeColors';
import { selectForMireoLite } from './mireoLite';

export const rivuzeColorsV2 = { ...colorTokens, ...derivativeColors };

export type ColorKeyV2 = keyof typeof rivuzeColorsV2;

/** Colors for a subject's icon, charts and pictures. Its texts and buttons stay green. */
export const subjectColors = {
  activity: colorTokens.tropical400,
  heart: colorTokens.tropical400,
  sleep: colorTokens.space400,
  food: colorTokens.desert800,
  mindfulness: colorTokens.ocean300,
  body: colorTokens.alpine500,
  movement: colorTokens.alpine500,
  tone: colorTokens.brand600,
  programs: colorTokens.brand650,
};

export function selectV2ColorFromKeyForMireoLite(
  whenLite: ColorKeyV2,
  otherwise: ColorKeyV2,
  palette?: typeof rivuzeColorsV2 | null,
): string {
  return (palette ?? rivuzeColorsV2)[selectForMireoLite(whenLite, otherwise)];
}
