import { useEffect, useState } from 'react';

import {
  getIntakeFeedCardFromZPX,
  PFPHubCardNoPlan,
  PfpIntakeInFeed,
  PFPIngressCard,
  PFPUpNextInFeed,
  type IntakeFeedCardProps,
} from '#fitness-plan/feed';
import { describeError } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

/** Shows the plan's cards of home and the hub, whether or not they'd show there. */
export default function PFPFeedCardsDebug() {
  const [intakeCards, setIntakeCards] = useState<readonly IntakeFeedCardProps[]>([]);
  const [failure, setFailure] = useState('');

  useEffect(() => {
    getIntakeFeedCardFromZPX('FitnessPlanIntake').then(setIntakeCards, (error: unknown) =>
      setFailure(describeError(error)),
    );
  }, []);

  return (
    <RivuzeNavigationScrollingChildPage title="Fitness plan: cards">
      <PFPUpNextInFeed />
      {intakeCards.map((texts, index) => (
        <PfpIntakeInFeed key={index} {...texts} />
      ))}
      {!!failure && <RivuzeText role="alert">{failure}</RivuzeText>}
      <PFPHubCardNoPlan />
      <PFPIngressCard />
    </RivuzeNavigationScrollingChildPage>
  );
}
