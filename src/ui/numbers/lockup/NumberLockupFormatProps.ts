export interface ValueUnitPair {
  value: string;
  unit?: string;
}

/** What every format gives: spread it into a `RivuzeNumberLockup`, and add a size. */
export interface NumberLockupFormatProps {
  prefixUnit: boolean;
  /** Never empty. */
  valueUnitPairs: [ValueUnitPair, ...ValueUnitPair[]];
}

export function lockupOf(first: ValueUnitPair, ...more: ValueUnitPair[]): NumberLockupFormatProps {
  return { prefixUnit: false, valueUnitPairs: [first, ...more] };
}
