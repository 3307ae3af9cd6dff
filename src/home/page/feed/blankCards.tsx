// Finds cards that draw nothing, or fail. A feed of only such cards has to say that it's empty, and
// a waiting one must not be offered as an update.

import { createContext, use, useCallback, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import {
  buildCardItem,
  HomePageCardWrapperComponent,
  OutOfSightContext,
  type CardMetadataMap,
  type CardWrapperProps,
} from '#home/cards';
import { ONE_SECOND_MS } from '#platform/utilities';
import { useSafeWindowDimensions } from '#ui/base';
import { InView } from '#ui/layout';

import type { BlankCards } from '../dealer/Deal';
import { useHasLasted } from './useHasLasted';

interface CardWatch {
  reportBlank: (cardKey: string, isBlank: boolean) => void;
  noteSeen: (cardKey: string, isSeen: boolean) => void;
}

/** How long a card may take to draw something, as it may have to hear from its domain first. */
const PATIENCE_MS = ONE_SECOND_MS / 2;

/**
 * Reports are gathered for this long, as each draws the feed again, and cards come several at a
 * time.
 */
const GATHERING_MS = 100;

/** How many of the waiting cards are tried at once. */
const TRIED_AT_ONCE = 10;

export const CardWatchContext = createContext<CardWatch>({
  reportBlank: () => {},
  noteSeen: () => {},
});

function SizedCard(props: CardWrapperProps) {
  const { reportBlank, noteSeen } = use(CardWatchContext);
  const cardKey = props.metricMetadata.id;

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // A covered page may report no size at all.
    if (layout.width === 0) return;
    const isBlank = layout.height === 0;
    reportBlank(cardKey, isBlank);
    if (isBlank) noteSeen(cardKey, false);
  }

  return (
    <View onLayout={onLayout}>
      <HomePageCardWrapperComponent {...props} />
    </View>
  );
}

/** A card of the feed, which notices whether it draws anything, and when it has been seen. */
export function MeasuredCard(props: CardWrapperProps) {
  const { noteSeen } = use(CardWatchContext);
  const cardKey = props.metricMetadata.id;

  return (
    <InView key={cardKey} onChange={(isInView) => isInView && noteSeen(cardKey, true)}>
      <SizedCard {...props} />
    </InView>
  );
}

interface CardsOutOfSightProps {
  keys: readonly string[];
  cards: CardMetadataMap;
}

/** Draws the waiting cards beside the screen, until one of them is known to draw something. */
export function CardsOutOfSight({ keys, cards }: CardsOutOfSightProps) {
  const { width } = useSafeWindowDimensions();
  const place = { total: keys.length, containerName: '' };

  return (
    <View aria-hidden style={styles.clip} testID="cards-out-of-sight">
      <View style={[styles.beside, { left: width, width }]}>
        <OutOfSightContext value>
          {keys.slice(0, TRIED_AT_ONCE).map((key, position) => {
            const item = buildCardItem(cards.get(key), { ...place, position });
            return item && <SizedCard key={key} {...item.data} />;
          })}
        </OutOfSightContext>
      </View>
    </View>
  );
}

/** Collects what the cards report about themselves. The components above have to draw them. */
export function useBlankCards() {
  const [blankCards, setBlankCards] = useState<BlankCards>(new Map());
  const [reports] = useState(() => new Map<string, boolean>());

  const takeReports = useCallback(() => {
    const news = [...reports];
    reports.clear();
    setBlankCards((known) =>
      news.every(([key, isBlank]) => known.get(key) === isBlank)
        ? known
        : new Map([...known, ...news]),
    );
  }, [reports]);

  const reportBlank = useCallback(
    (cardKey: string, isBlank: boolean) => {
      if (reports.size === 0) setTimeout(takeReports, GATHERING_MS);
      reports.set(cardKey, isBlank);
    },
    [reports, takeReports],
  );
  return { blankCards, reportBlank };
}

/** Whether the first card that draws anything has been drawn. */
export function isFirstCardDrawn(order: readonly string[], blankCards: BlankCards): boolean {
  const first = order.find((key) => !blankCards.get(key));
  return first !== undefined && blankCards.has(first);
}

/** Whether none of the keys' cards takes any room. */
export function useIsEmpty(keys: readonly string[], blankCards: BlankCards): boolean {
  const areBlank = keys.every((key) => blankCards.get(key));
  const haveStayedBlank = useHasLasted(areBlank, PATIENCE_MS, undefined);
  return keys.length === 0 || haveStayedBlank;
}

const styles = StyleSheet.create({
  clip: { position: 'absolute', top: 0, left: 0, right: 0, height: 0, overflow: 'hidden' },
  beside: { position: 'absolute', top: 0, pointerEvents: 'none' },
});
