import { useCallback } from 'react';

import {
  HomePageCardWrapperComponent,
  RivuzeFeedDataSkeletonLoading,
  SteadyHeight,
  type CardWrapperProps,
} from '#home/cards';

/** As high as the card that the section had last. */
export const PlanPlace = ({ slotType }: { slotType: string }) => (
  <SteadyHeight name={slotType} isLoading>
    <RivuzeFeedDataSkeletonLoading testID="plan-place-skeleton" />
  </SteadyHeight>
);

/** It takes over its place's height, and keeps that until all that it shows is there. */
export function PlanCard(props: CardWrapperProps) {
  const { slot } = props.metricMetadata;
  const skeleton = useCallback(() => <PlanPlace slotType={slot} />, [slot]);

  return (
    <SteadyHeight name={slot} isLoading={false}>
      <HomePageCardWrapperComponent {...props} skeleton={skeleton} />
    </SteadyHeight>
  );
}
