export const UnitTypeEnum = { imperial: 'imperial', metric: 'metric' } as const;

export type UnitTypeEnum = (typeof UnitTypeEnum)[keyof typeof UnitTypeEnum];

/** A figure in a system that nobody knows gets no text, rather than a wrong unit. */
export function isUnitType(value: string): value is UnitTypeEnum {
  return Object.hasOwn(UnitTypeEnum, value);
}
