import type { VbcScan } from '../../store';

/** Between these values of body fat, in percent, four photos show most of the skin. */
const TEXTURED: Record<VbcScan['gender'], { min: number; max: number }> = {
  Female: { min: 10, max: 50 },
  Male: { min: 3, max: 45 },
};

/** Whether the body model has one plain tone, since a texture made of the photos would have gaps. */
export function shouldUseGenericTexture(vbf: number, gender: VbcScan['gender']): boolean {
  const { min, max } = TEXTURED[gender];
  return vbf < min || vbf > max;
}
