/**
 * A question that may go out before its page shows. Whoever asks first gets that answer, and the next
 * one asks anew: by then it may be another.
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
