/*
 * Checks an operation at both ends: its variables before sending and its answer afterwards. For an
 * answer, the policy first decides whether the errors are thrown or borne, and only then is the
 * data parsed.
 */
import * as v from 'valibot';

import {
  EmptyAnswerError,
  InvalidVariablesError,
  MalformedAnswerError,
  type GraphQLErrorEntry,
} from '../errors';
import { toMeshLineError } from '../links/toMeshLineError';
import type { Answer, ErrorPolicy } from './HealthDataClient';

/** The library's result of an operation. Any kind of failure is in `error`. */
export interface Outcome {
  data?: unknown;
  error?: unknown;
}

/**
 * Describes a schema error without the value, which may be health data. Messages appear in logs.
 */
function describeIssue([issue]: [v.BaseIssue<unknown>, ...v.BaseIssue<unknown>[]]): string {
  // Only the first issue is told. Text as a birth year gives "expected number at
  // userProfile.birthYear". Issues that expect nothing specific show their type.
  return `expected ${issue.expected ?? issue.type} at ${v.getDotPath(issue) ?? 'the root'}`;
}

export function parseVariables<Input>(
  schema: v.GenericSchema<Input, Record<string, unknown>> | undefined,
  variables: unknown,
): Record<string, unknown> {
  // Without a schema, any variables that were passed are dropped.
  if (!schema) return {};
  const parsed = v.safeParse(schema, variables);
  if (parsed.success) return parsed.output;
  throw new InvalidVariablesError(`The variables are wrong: ${describeIssue(parsed.issues)}.`);
}

function errorsToBear({ error }: Outcome, policy: ErrorPolicy): readonly GraphQLErrorEntry[] {
  if (!error) return [];
  const failure = toMeshLineError(error);
  // Without a GraphQL answer there is nothing to bear, whatever the policy.
  if (failure.networkError || policy === 'none') throw failure;
  return failure.graphQLErrors;
}

export function parseAnswer<Data, Policy extends ErrorPolicy>(
  schema: v.GenericSchema<unknown, Data>,
  outcome: Outcome,
  policy: Policy | undefined,
): Answer<Data, Policy>;
export function parseAnswer<Data>(
  schema: v.GenericSchema<unknown, Data>,
  outcome: Outcome,
  policy: ErrorPolicy = 'none',
): Answer<Data, ErrorPolicy> {
  const borne = errorsToBear(outcome, policy);
  const errors = policy === 'all' ? borne : [];
  // Null becomes undefined, so that a `v.optional` schema accepts an answer without data.
  const parsed = v.safeParse(schema, outcome.data ?? undefined);
  if (parsed.success) return { data: parsed.output, errors };

  const isEmpty = outcome.data == null;
  // Borne errors may explain unreadable data, so it isn't called malformed. Under "ignore" the
  // caller then gets undefined and an empty list.
  if (borne.length > 0 || (isEmpty && policy !== 'none')) return { data: undefined, errors };
  if (isEmpty) throw new EmptyAnswerError('The answer has neither data nor errors.');
  throw new MalformedAnswerError(`The answer is malformed: ${describeIssue(parsed.issues)}.`);
}
