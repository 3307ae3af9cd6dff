import type { RecordIdentifier } from '#presentation/schema';

/** An identifier as text, such as "Homepage-FeedWhatsNewCard-5". */
export function identifierText({ namespace, name, version }: RecordIdentifier, separator = '-') {
  return [namespace, name, version].join(separator);
}
