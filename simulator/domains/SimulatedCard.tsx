/*
 * Draws one simulated card in the form that its slot calls for. All forms are filled from the same
 * title, figure and unit, though some leave part of that out. Presses go to a handler that does
 * nothing.
 */
import {
  IconActivityActive,
  IconActivityDisabled,
  RivuzeDomainHubCard,
  RivuzeDomainHubMetric,
  RivuzeDomainIngress,
  RivuzeFeedCard,
  RivuzeFeedSinglePromoCard,
  RivuzePinnedMetricCard,
  RivuzeReminderCard,
} from '#home/cards';
import { ActivityPicture } from '#ui/icons';
import { RivuzeAsset } from '#ui/loading';
import { formatFigure } from '#ui/numbers';

export interface SimulatedCardData {
  title: string;
  figure: number;
  /**
   * Shown in the statement and as the hub metric's label; the metric, active and inactive forms
   * leave it out.
   */
  unit: string;
  /** The slot, which determines the card's form. It's "feed" by default. */
  slotType?: string;
  /**
   * Makes the card throw while rendering, so that what surrounds it has to cope with a failing
   * card.
   */
  isBroken?: boolean;
}

/** Does nothing, since these domains have no pages. The press can still be felt and is logged. */
function onPress() {}

export default function SimulatedCard(props: SimulatedCardData & { cardKey: string }) {
  const { cardKey, title, figure, unit, slotType = 'feed', isBroken } = props;
  if (isBroken) throw new Error(`${title} was told to break.`);

  const statement = `${formatFigure(figure)} ${unit} today`;
  // The literal type keeps unit as 'COUNT' instead of widening it to string. The card's own unit
  // is not passed here.
  const count = { value: figure, unit: 'COUNT' } as const;
  // Spread into each form but the reminder, which gets its testID and its two press handlers by
  // themselves.
  const common = { cardKey, testID: cardKey, onPress };

  switch (slotType) {
    case 'feed':
      return (
        <RivuzeFeedCard
          {...common}
          header={title}
          headerIcon={IconActivityActive}
          title={statement}
          footer="See details"
        />
      );
    case 'metric':
      return (
        <RivuzePinnedMetricCard
          {...common}
          headerAsset={IconActivityActive}
          metricValueAndUnit={count}
          footerLabel={title}
        />
      );
    case 'reminder':
      return (
        <RivuzeReminderCard
          testID={cardKey}
          titleText={`${title}: ${statement}`}
          bottomText="Keep it up"
          bottomTextLinkStyle
          rightImageAsset={<ActivityPicture width={96} />}
          onPressCardLeft={onPress}
          onPressCardRight={onPress}
        />
      );
    case 'hub':
      return (
        <RivuzeDomainHubCard {...common} header={title} headerIcon={IconActivityActive}>
          <RivuzeDomainHubMetric label={unit} data={count} />
        </RivuzeDomainHubCard>
      );
    // Both slots share one form: the slot's name picks the icon and is also handed on as the
    // section, so "inactive" gives IconActivityDisabled in section "inactive".
    case 'active':
    case 'inactive':
      return (
        <RivuzeDomainIngress
          {...common}
          ingressText={title}
          icon={slotType === 'active' ? IconActivityActive : IconActivityDisabled}
          showInSection={slotType}
        />
      );
    // Takes any slot name not listed above. A card without a slotType doesn't end here, since the
    // default makes it "feed".
    default:
      return (
        <RivuzeFeedSinglePromoCard
          {...common}
          headerText={title}
          contentHeadlineText={statement}
          footerLinkText="Learn more"
        >
          <RivuzeAsset type="svg" src={ActivityPicture} fullWidthRatio={2.5} />
        </RivuzeFeedSinglePromoCard>
      );
  }
}
