import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeFeedCard } from '#home/cards';
import { isAndroid } from '#native';
import type { AnalyticsAttributes } from '#platform/analytics';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import { handleOnPressAction } from '../../domain/handleOnPressAction';
import type { MessageTemplate } from '../../domain/InsightWidget';
import { InsightSvg } from '../../parts/InsightSvg';
import { logInsightsAnalyticsEvent } from '../../telemetry';

const HEADER_ICON_SIZE = 16;
const HERO_RISE = 22;

export interface V4FeedCardProps<Template = MessageTemplate> {
  template: Template;
  engagementAnalyticsMetadata: AnalyticsAttributes;
  cardKey?: string;
}

function HeaderIcon({ imageUri }: { imageUri: string }) {
  return <InsightSvg imageUri={imageUri} width={HEADER_ICON_SIZE} height={HEADER_ICON_SIZE} />;
}

/**
 * An icon as wide as one of six columns and the gutter after it. It reaches up beside the card's
 * header, and down beside what stands under the texts. Otherwise there would be a gap after them.
 */
function V4HeroIcon({ imageUri, hangs }: { imageUri: string; hangs: boolean }) {
  const { base } = rivuzeSpacing;
  const width = (useSafeWindowDimensions().width - 7 * base) / 6 + base - (isAndroid() ? 1 : 0);

  return (
    <View style={[styles.hero, hangs && { height: width }]}>
      <InsightSvg imageUri={imageUri} width={width} height={2 * width} />
    </View>
  );
}

/** The frame of every insight. Its children are the figures under the texts and the picture. */
export function V4FeedCard(props: PropsWithChildren<V4FeedCardProps>) {
  const { title, message, category, iconUri, onCardPressAction } = props.template;
  const footer = onCardPressAction?.displayText || undefined;

  function onPress() {
    logInsightsAnalyticsEvent('insight_clicked', props.engagementAnalyticsMetadata);
    handleOnPressAction(onCardPressAction);
  }

  return (
    <RivuzeFeedCard
      cardKey={props.cardKey}
      title={title}
      message={message || undefined}
      header={category.name}
      headerIcon={<HeaderIcon imageUri={category.iconUri} />}
      columnConfig="5-1-Col"
      rightColumn={<V4HeroIcon imageUri={iconUri} hangs={!!props.children || !!footer} />}
      snapRightColumn
      hero={props.children && <View style={styles.figures}>{props.children}</View>}
      footer={footer}
      hideFooterOverflow
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  hero: { marginTop: -HERO_RISE, marginBottom: -rivuzeSpacing.small },
  figures: { paddingHorizontal: rivuzeSpacing.outsideGutter },
});
