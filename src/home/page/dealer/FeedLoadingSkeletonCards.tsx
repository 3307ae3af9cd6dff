import { RivuzeFeedDataSkeletonLoading, RivuzeFeedStaticSkeletonLoading } from '#home/cards';
import type { CardSetType } from '#home/feed';

interface FeedLoadingSkeletonCardsProps {
  /** The set pattern: each skeleton looks like the card that will take its place. */
  config: readonly CardSetType[];
  maxCount: number;
}

export function FeedLoadingSkeletonCards({ config, maxCount }: FeedLoadingSkeletonCardsProps) {
  return config.slice(0, maxCount).map((type, index) => {
    const Skeleton =
      type === 'dynamic' ? RivuzeFeedDataSkeletonLoading : RivuzeFeedStaticSkeletonLoading;
    return <Skeleton key={`${type}-${index}`} testID={`feed-loading-skeleton-card-${index + 1}`} />;
  });
}
