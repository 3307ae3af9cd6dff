import type { Content } from './content/Content';
import { savedCardsOf } from './savedCards';
import { isNew } from './toCard';

/** The fields that all detail pages have. */
export function describeContent(content: Content, personId: string) {
  const { contentId, revisionId, contentType } = content;
  const association = savedCardsOf(personId).find((card) => card.contentId === contentId);
  return {
    contentIdentifier: { contentId, revisionId, contentType },
    contentTitle: content.title,
    contentImage: content.image,
    description: content.description,
    duration: content.duration,
    provider: content.provider,
    pageStatus: isNew(content) ? ('New' as const) : ('None' as const),
    ...(association && { associationId: association.associationId }),
  };
}

export const startWith = (label: string) => ({ label, intent: 'StartLab' });
