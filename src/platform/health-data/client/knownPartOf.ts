// The service refuses a whole document for one unknown field or type. So fields that may not exist
// are marked with `@ifKnown`, and left out once the service has refused them: for an hour, because
// a temporary failure may look like a refusal.

import { CombinedGraphQLErrors, gql, ServerError } from '@apollo/client';
import {
  Kind,
  print,
  visit,
  type DocumentNode,
  type FieldNode,
  type InlineFragmentNode,
} from 'graphql';

import { HttpStatusCode, isYoungerThan, ONE_HOUR_MS } from '#platform/utilities';

import type { Outcome } from './parsing';

/**
 * Error codes with one of these words are about the caller or the moment, even if the service calls
 * them a refusal.
 */
const OTHER_REASONS = /AUTH|FORBIDDEN|INTERNAL|LIMIT|THROTTL|TIMEOUT|UNAVAILABLE/i;

function leaveOut(document: string, isUnknown: (name?: string) => boolean): DocumentNode {
  function enter(node: FieldNode | InlineFragmentNode) {
    if (!node.directives?.some(({ name }) => name.value === 'ifKnown')) return undefined;
    const name = node.kind === Kind.FIELD ? node.name : node.typeCondition?.name;
    return isUnknown(name?.value) ? null : { ...node, directives: [] };
  }
  return visit(gql(document), { Field: { enter }, InlineFragment: { enter } });
}

const knownParts = new Map<string, { part: DocumentNode; since: number }>();

function keep(document: string, part: DocumentNode): DocumentNode {
  knownParts.set(document, { part, since: Date.now() });
  return part;
}

/** The document without the parts that the service has refused within the last hour. */
export function knownPartOf(document: string): DocumentNode {
  const known = knownParts.get(document);
  if (known && isYoungerThan(known.since, ONE_HOUR_MS)) return known.part;
  const whole = leaveOut(document, () => false);
  return keep(document, whole);
}

/**
 * Whether the service has refused the document itself. An error during its execution has a path in
 * the answer.
 */
function isRefusal({ data, error }: Outcome): boolean {
  if (data) return false;
  if (ServerError.is(error)) return error.statusCode === HttpStatusCode.BAD_REQUEST;
  return (
    CombinedGraphQLErrors.is(error) &&
    error.errors.every(
      ({ path, extensions }) => !path && !OTHER_REASONS.test(String(extensions?.code)),
    )
  );
}

/**
 * The words in an error. Names that it suggests instead are left out, because the service knows
 * those.
 */
function wordsOf({ error }: Outcome): readonly (string | undefined)[] {
  const text = ServerError.is(error) ? error.bodyText : String(error);
  return text.replaceAll(/Did you mean [^?]*/g, '').match(/\w+/g) ?? [];
}

const isEmpty = ({ definitions }: DocumentNode): boolean =>
  definitions.some(
    (one) => one.kind === Kind.OPERATION_DEFINITION && one.selectionSet.selections.length === 0,
  );

/**
 * Sends a document. After a refusal, it's repeated without the parts that the error names. If that
 * doesn't help, all marked parts are left out.
 */
export async function askForKnownPart(
  document: string,
  ask: (part: DocumentNode) => Promise<Outcome>,
): Promise<Outcome> {
  let part = knownPartOf(document);
  // The document may have no fields left.
  const askForPart = async () => (isEmpty(part) ? { data: {} } : ask(part));

  let answer = await askForPart();
  if (!isRefusal(answer)) return answer;

  const words = wordsOf(answer);
  const withoutNamed = leaveOut(document, (name) => words.includes(name));
  const withoutMarked = leaveOut(document, () => true);
  for (const less of [withoutNamed, withoutMarked]) {
    if (!isRefusal(answer) || print(less) === print(part)) continue;
    part = less;
    answer = await askForPart();
    if (answer.data) keep(document, part);
  }
  return answer;
}
