/*
 * Turns a content into the card that pages show, adding the person's association if the content is
 * saved.
 */
import type { Content } from './content/Content';
import { contents } from './content/contents';
import { savedCardsOf } from './savedCards';

const NEW_ONE_IN = 12;

/**
 * Places 0, 12, 24 and so on count as new, so 30 contents give three. The set is made once on
 * import, and reordering the contents moves the badges.
 */
const newOnes = new Set(
  contents.flatMap(({ contentId }, place) => (place % NEW_ONE_IN === 0 ? contentId : [])),
);

export const isNew = ({ contentId }: Content) => newOnes.has(contentId);

/** The content's card as this person sees it. */
export function toCard(content: Content, personId: string) {
  const { contentId, revisionId, contentType, domainId, title, subTitle, duration } = content;
  // Read anew for each card, so a card saved since the last call has its association.
  const association = savedCardsOf(personId).find((card) => card.contentId === contentId);
  return {
    contentId,
    revisionId,
    contentType,
    domainId,
    title,
    subTitle,
    duration,
    image: content.image,
    brandLogo: content.provider.logoAsset,
    imageFooter: content.provider.name,
    badge: isNew(content) ? 'New' : 'None',
    ...(association && { associationId: association.associationId }),
  };
}

/** The content's card in a carousel. Programs don't tell their content type there. */
export const toCarouselCard = (content: Content, personId: string) => ({
  ...toCard(content, personId),
  ...(content.contentType === 'PROGRAM' && { contentType: undefined }),
});
