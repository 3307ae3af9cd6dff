import { filter, firstValueFrom, throwError, timeout } from 'rxjs';

import { ONE_SECOND_MS, TimeoutError } from '#platform/utilities';

import { getChannel, type MessageConverter } from './getChannel';

const ANSWER_LIMIT_MS = 10 * ONE_SECOND_MS;

interface Exchange<Request, Answer> {
  requests: MessageConverter<Request>;
  answers: MessageConverter<Answer>;
  /** Whether an answer belongs to the request, as others may ask at the same time. */
  isAnswerTo: (request: Request, answer: Answer) => boolean;
}

/** Turns messages into questions. Each resolves with its answer, or fails if none comes in time. */
export function getPromiseAdapter<Request, Answer>({
  requests,
  answers,
  isAnswerTo,
}: Exchange<Request, Answer>): (request: Request) => Promise<Answer> {
  return (request) => {
    const answer = firstValueFrom(
      getChannel(answers)
        .receive()
        .pipe(
          filter((one) => isAnswerTo(request, one)),
          timeout({
            first: ANSWER_LIMIT_MS,
            with: () => throwError(() => new TimeoutError(`No ${answers.typeTag} message came.`)),
          }),
        ),
    );
    getChannel(requests).send(request);
    return answer;
  };
}
