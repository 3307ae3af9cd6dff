import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import AccessoryEducationVideoCard from '../feed/home/AccessoryEducationVideoCard';
import TextMessagesEducationCard from '../feed/home/TextMessagesEducationCard';
import { VIDEO_CARD_INDEXES } from '../feed/home/VideoCardData';

export default function AccessoryCardsDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Band cards">
      <TextMessagesEducationCard />
      {VIDEO_CARD_INDEXES.map((index) => (
        <AccessoryEducationVideoCard key={index} cardIndex={index} />
      ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
