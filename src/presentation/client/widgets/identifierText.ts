import type { RecordIdentifier } from '#presentation/schema';

/** "Homepage-FeedWhatsNewCard-5". */
export function identifierText({ namespace, name, version }: RecordIdentifier, separator = '-') {
  return [namespace, name, version].join(separator);
}
