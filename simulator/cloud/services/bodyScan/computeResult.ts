import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createDice } from '#simulator/people';

const Measure = v.pipe(v.number(), v.finite(), v.gtValue(0));

/** What the computation needs to know of a person. */
export const UserMetadata = v.object({
  sex: v.picklist(['Female', 'Male']),
  ageInYears: Measure,
  heightMeters: Measure,
  weightKg: Measure,
});

export type UserMetadata = v.InferOutput<typeof UserMetadata>;

const quantity = (amount: number, unit: 'Percentage' | 'Scalar') => ({
  amount: Math.round(amount * 1000) / 1000,
  unit,
});

/** Body fat in percent, by the formula of Deurenberg from body mass index, age and sex. */
function usualBodyFat({ sex, ageInYears, heightMeters, weightKg }: UserMetadata): number {
  const bmi = weightKg / heightMeters ** 2;
  return 1.2 * bmi + 0.23 * ageInYears - (sex === 'Male' ? 16.2 : 5.4);
}

/**
 * Believable figures for that build. Each of a person's scans on one day differs a little from the
 * others, in the same way on every machine. A body fat that is given takes the place of the computed.
 */
export function computeResult(
  person: UserMetadata,
  { personId, place, bodyFat }: { personId: string; place: number; bodyFat?: number },
) {
  const roll = createDice(`body scan ${place}`, personId, DateTime.now());
  const computed = Math.min(60, Math.max(4, usualBodyFat(person) + roll(-1, 1)));
  const percent = bodyFat ?? computed;
  const bmi = person.weightKg / person.heightMeters ** 2;
  const lean = 1 - percent / 100;
  const isMale = person.sex === 'Male';

  return {
    bodyFat: quantity(percent, 'Percentage'),
    circumferenceData: {
      waistHipRatio: quantity((isMale ? 0.72 : 0.62) + bmi / 160 + roll(0, 0.01), 'Scalar'),
      bmi: quantity(bmi, 'Scalar'),
      ffmi: quantity(bmi * lean, 'Scalar'),
      mmp: quantity(100 * lean * (isMale ? 0.53 : 0.48), 'Percentage'),
    },
    bodyModelBetas: [
      { descriptor: 'measured', betaParameters: Array.from({ length: 10 }, () => roll(-2, 2)) },
    ],
  };
}

export type ScanResult = ReturnType<typeof computeResult>;
