import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import AccessoryEducationVideoCard from '../cards/AccessoryEducationVideoCard';
import TextMessagesEducationCard from '../cards/TextMessagesEducationCard';
import { VIDEO_CARD_INDEXES } from '../cards/VideoCardData';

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
