import type { MemberOf } from './MemberOf';

export const FilterButtonSize = {
  Small: 'Small',
  Medium: 'Medium',
  Large: 'Large',
} as const;
export type FilterButtonSize = MemberOf<typeof FilterButtonSize>;
