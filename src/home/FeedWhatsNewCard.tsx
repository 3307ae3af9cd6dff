import { RivuzeFeedScheduledCard } from '#home/cards';
import type { NavigationAction } from '#presentation/manifests';

interface FeedWhatsNewCardProps {
  cardKey?: string;
  header?: string;
  imageUrl?: string;
  imageAspectRatio?: number;
  navigateAction: NavigationAction;
}

export function FeedWhatsNewCard(props: FeedWhatsNewCardProps) {
  const { header, navigateAction, ...card } = props;
  return <RivuzeFeedScheduledCard {...card} titleText={header} navigationAction={navigateAction} />;
}
