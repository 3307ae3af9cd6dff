export const UserPersona = { Default: 'Default', Fitness: 'Fitness' } as const;
export type UserPersona = keyof typeof UserPersona;

/** Who the person is, for screens that adapt their content. */
export interface DisplayContext {
  /** Whether the person follows a personalized fitness plan now. */
  readonly fitnessEnrolled: boolean;
  readonly userPersona: UserPersona;
}
