import { vbcLocalization } from '../../strings';
import type { BodyHomeFeedCardData } from './cards';
import { FirstTimeScanCongratulations } from './FirstTimeScanCongratulations';
import { ClinicalAccuracyFeedCard } from './promos/ClinicalAccuracyFeedCard';
import { EducationCard } from './promos/EducationCard';
import { NewUserFeedCard } from './promos/NewUserFeedCard';
import { WHRLaunchFeedCard } from './promos/WHRLaunchFeedCard';
import { TakeScanReminder } from './reminder/TakeScanReminder';

export default function BodyHomeFeedCard(card: BodyHomeFeedCardData & { cardKey: string }) {
  const { cardKey } = card;
  switch (card.type) {
    case 'reminder':
      return <TakeScanReminder {...card.reminder} cardKey={cardKey} />;
    case 'congratulations':
      return <FirstTimeScanCongratulations cardKey={cardKey} />;
    case 'new-user':
      return <NewUserFeedCard profile={card.profile} cardKey={cardKey} />;
    case 'launch':
      return <WHRLaunchFeedCard cardType={card.cardType} cardKey={cardKey} />;
    case 'education':
      return <EducationCard cardType={card.cardType} cardKey={cardKey} />;
    case 'accuracy':
      return (
        <ClinicalAccuracyFeedCard
          testId="ClinicalAccuracyFeedCard"
          headerText={vbcLocalization('feed_clinical_title')}
          footerLinkText={vbcLocalization('feed_clinical_cta')}
          cardKey={cardKey}
        />
      );
    default:
      return null;
  }
}
