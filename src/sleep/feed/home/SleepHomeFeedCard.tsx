import type { EducationCardData, PinnedBiometricData, SleepCardData } from './cards';
import { SleepHomeFeedEducationCard } from './education/SleepHomeFeedEducationCard';
import { SleepHomeFeedSleepCard } from './sleep-card/SleepHomeFeedSleepCard';
import { SleepHomeFeedPinnedBiometric } from './tiles/SleepHomeFeedPinnedBiometric';

type CardData = SleepCardData | PinnedBiometricData | EducationCardData;

export default function SleepHomeFeedCard(card: CardData & { cardKey: string }) {
  switch (card.type) {
    case 'sleep':
      return <SleepHomeFeedSleepCard {...card} />;
    case 'pinned-biometric':
      return <SleepHomeFeedPinnedBiometric {...card} />;
    case 'education':
      return <SleepHomeFeedEducationCard {...card} />;
    default:
      return null;
  }
}
