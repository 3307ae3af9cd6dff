import { Refusal } from '../../serving/answers';
import { daysOf, programOf, putEnrolment, type Enrolment } from './store';

const placeOf = (dayId: string) => Number(/-day-(\d+)$/.exec(dayId)?.[1]) - 1;

export const dayIdOf = ({ id }: Enrolment, place: number) => `${id}-day-${place + 1}`;

/** Stores the answer for a day, even for one long past or of a program that has ended. */
export function answerDay(enrolment: Enrolment, dayId: string, isDone: boolean): Enrolment {
  const place = placeOf(dayId);
  const start = daysOf(enrolment).slice(0, -1)[place];
  if (!start || dayId !== dayIdOf(enrolment, place)) {
    throw new Refusal(404, 'The program has no such day.');
  }
  if (programOf(enrolment).goal) throw new Refusal(400, 'The band answers for this program.');
  if (start.toMillis() > Date.now()) throw new Refusal(400, 'That day is still to come.');
  return putEnrolment({ ...enrolment, answers: { ...enrolment.answers, [place]: isDone } });
}
