/** The values of a vocabulary as a type. */
export type MemberOf<Vocabulary> = Vocabulary[keyof Vocabulary];
