import {
  HomePageCardWrapperComponent,
  RivuzeFeedDataSkeletonLoading,
  SteadyHeight,
  type CardWrapperProps,
} from '#home/cards';

export const PlanCard = (props: CardWrapperProps) => (
  <SteadyHeight name={props.metricMetadata.slot} isLoading={false}>
    <HomePageCardWrapperComponent {...props} />
  </SteadyHeight>
);

/** As high as the card that the section had last. */
export const PlanPlace = ({ slotType }: { slotType: string }) => (
  <SteadyHeight name={slotType} isLoading>
    <RivuzeFeedDataSkeletonLoading testID="plan-place-skeleton" />
  </SteadyHeight>
);
