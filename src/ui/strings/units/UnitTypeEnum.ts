export const UnitTypeEnum = { imperial: 'imperial', metric: 'metric' } as const;

export type UnitTypeEnum = (typeof UnitTypeEnum)[keyof typeof UnitTypeEnum];

/**
 * Whether the unit system is known. For an unknown one, callers show no text rather than a wrong
 * unit.
 */
export function isUnitType(value: string): value is UnitTypeEnum {
  return Object.hasOwn(UnitTypeEnum, value);
}
