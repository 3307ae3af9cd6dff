export interface ValueUnitPair {
  value: string;
  unit?: string;
}

/** The props that every format returns: spread them into a `RivuzeNumberLockup`, and add a size. */
export interface NumberLockupFormatProps {
  prefixUnit: boolean;
  /** The values with their units. There is at least one. */
  valueUnitPairs: [ValueUnitPair, ...ValueUnitPair[]];
}

export function lockupOf(first: ValueUnitPair, ...more: ValueUnitPair[]): NumberLockupFormatProps {
  return { prefixUnit: false, valueUnitPairs: [first, ...more] };
}
