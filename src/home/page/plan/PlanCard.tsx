import { useCallback } from 'react';

import {
  HomePageCardWrapperComponent,
  RivuzeFeedDataSkeletonLoading,
  SteadyHeight,
  type CardWrapperProps,
} from '#home/cards';

/** An empty place as high as the section's last card. */
export const PlanPlace = ({ slotType }: { slotType: string }) => (
  <SteadyHeight name={slotType} isLoading>
    <RivuzeFeedDataSkeletonLoading testID="plan-place-skeleton" />
  </SteadyHeight>
);

/**
 * A card that takes over the height of its place, and keeps it until all of its content is there.
 */
export function PlanCard(props: CardWrapperProps) {
  const { slot } = props.metricMetadata;
  const skeleton = useCallback(() => <PlanPlace slotType={slot} />, [slot]);

  return (
    <SteadyHeight name={slot} isLoading={false}>
      <HomePageCardWrapperComponent {...props} skeleton={skeleton} />
    </SteadyHeight>
  );
}
