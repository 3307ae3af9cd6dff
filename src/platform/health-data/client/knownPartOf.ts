// The service refuses a whole document for one field or type that it doesn't know. So what is only
// thought to be there is marked with `@ifKnown`, and left out once the service has refused it.

import { CombinedGraphQLErrors, gql, ServerError } from '@apollo/client';
import { Kind, visit, type DocumentNode, type FieldNode, type InlineFragmentNode } from 'graphql';

import { HttpStatusCode, range } from '#platform/utilities';

import type { Outcome } from './parsing';

const MARK = 'ifKnown';
/** What these say of a document is about the caller or the moment. */
const OTHER_REASONS: readonly unknown[] = ['UNAUTHENTICATED', 'FORBIDDEN', 'INTERNAL_SERVER_ERROR'];

type Guess = FieldNode | InlineFragmentNode;
type Guesses = readonly number[];

const isGuess = (node: Guess) => node.directives?.some(({ name }) => name.value === MARK) ?? false;

/** The guesses are counted in their order. None lies within another. */
function leaveOut(document: string, guesses: Guesses): DocumentNode {
  let count = 0;
  function enter(node: Guess) {
    if (!isGuess(node)) return undefined;
    const isLeftOut = guesses.includes(count);
    count += 1;
    return isLeftOut ? null : { ...node, directives: [] };
  }
  return visit(gql(document), { Field: { enter }, InlineFragment: { enter } });
}

const knownParts = new Map<string, DocumentNode>();

/** All of it, until the service has refused a guess in it. */
export function knownPartOf(document: string): DocumentNode {
  const known = knownParts.get(document) ?? leaveOut(document, []);
  knownParts.set(document, known);
  return known;
}

function isRefusal({ data, error }: Outcome): boolean {
  if (data) return false;
  if (ServerError.is(error)) return error.statusCode === HttpStatusCode.BAD_REQUEST;
  return (
    CombinedGraphQLErrors.is(error) &&
    error.errors.every(({ extensions }) => !OTHER_REASONS.includes(extensions?.code))
  );
}

/** Most services say what they don't know. What they suggest instead, they do know. */
function findNamed(document: string, { error }: Outcome): Guesses {
  const refusal = ServerError.is(error) ? error.bodyText : String(error);
  const words = new Set(refusal.replaceAll(/Did you mean [^?]*/g, '').match(/\w+/g));
  const isNamed: boolean[] = [];
  function enter(node: Guess) {
    const name = node.kind === Kind.FIELD ? node.name : node.typeCondition?.name;
    if (isGuess(node)) isNamed.push(words.has(name?.value ?? ''));
  }
  visit(gql(document), { Field: { enter }, InlineFragment: { enter } });
  return isNamed.flatMap((named, guess) => (named ? [guess] : []));
}

/** Asks for what the service knows of the document, and finds that out where it has to. */
export async function askForKnownPart(
  document: string,
  ask: (part: DocumentNode) => Promise<Outcome>,
): Promise<Outcome> {
  const whole = await ask(knownPartOf(document));
  const guesses = range(0, document.split(`@${MARK}`).length - 1);
  if (guesses.length === 0 || !isRefusal(whole)) return whole;

  const named = findNamed(document, whole);
  if (named.length > 0) {
    const rest = await ask(leaveOut(document, named));
    if (rest.data) knownParts.set(document, leaveOut(document, named));
    if (!isRefusal(rest)) return rest;
  }

  let unknown: Guesses = guesses;
  let answer = await ask(leaveOut(document, guesses));
  let isAnswering = Boolean(answer.data);

  /** One of them is unknown. Most may be known, so they are tried by halves. */
  async function bringBackMost(some: Guesses): Promise<void> {
    if (some.length < 2) return;
    const middle = Math.ceil(some.length / 2);
    for (const half of [some.slice(0, middle), some.slice(middle)]) {
      if (!isAnswering) return;
      const others = unknown.filter((guess) => !half.includes(guess));
      const outcome = await ask(leaveOut(document, others));
      if (isRefusal(outcome)) await bringBackMost(half);
      else if (outcome.data) [unknown, answer] = [others, outcome];
      // No network any more, or an ill service: nothing is learnt from that, and nothing lost.
      else isAnswering = false;
    }
  }
  await bringBackMost(guesses);
  if (isAnswering) knownParts.set(document, leaveOut(document, unknown));
  return answer;
}
