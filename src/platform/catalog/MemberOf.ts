/** The values of a vocabulary, as one type. */
export type MemberOf<Vocabulary> = Vocabulary[keyof Vocabulary];
