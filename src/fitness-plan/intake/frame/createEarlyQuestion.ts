/**
 * A question that can be asked before its page shows. The first caller gets the early answer. The
 * next one asks again, as the answer may have changed.
 */
export function createEarlyQuestion<Subject, Answer>(ask: (subject: Subject) => Promise<Answer>) {
  let early: { subject: Subject; answer: Promise<Answer> } | undefined;

  return {
    askEarly(subject: Subject): void {
      const question = { subject, answer: ask(subject) };
      early = question;
      question.answer.catch(() => {
        if (early === question) early = undefined;
      });
    },
    ask(subject: Subject): Promise<Answer> {
      const answer = early?.subject === subject ? early.answer : ask(subject);
      early = undefined;
      return answer;
    },
  };
}
