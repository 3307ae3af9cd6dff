// A card may draw nothing, or fail. A feed of such cards alone is empty too, and has to say so.

import { createContext, use, useCallback, useState } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';

import { HomePageCardWrapperComponent, type CardWrapperProps } from '#home/cards';
import { ONE_SECOND_MS } from '#platform/utilities';

import { useHasLasted } from './useHasLasted';

type ReportBlank = (cardKey: string, isBlank: boolean) => void;

/** Time for a card that draws only once it has heard from its domain. */
const PATIENCE_MS = ONE_SECOND_MS / 2;

export const ReportBlankContext = createContext<ReportBlank>(() => {});

export function MeasuredCard(props: CardWrapperProps) {
  const report = use(ReportBlankContext);

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // A covered page may report no size at all.
    if (layout.width > 0) report(props.metricMetadata.id, layout.height === 0);
  }

  return (
    <View onLayout={onLayout}>
      <HomePageCardWrapperComponent {...props} />
    </View>
  );
}

/** Whether none of the keys' cards takes any room. They have to be drawn as `MeasuredCard`. */
export function useBlankCards(keys: readonly string[]) {
  const [blank, setBlank] = useState<readonly string[]>([]);

  const reportBlank = useCallback<ReportBlank>((cardKey, isBlank) => {
    setBlank((known) => {
      if (known.includes(cardKey) === isBlank) return known;
      return isBlank ? [...known, cardKey] : known.filter((key) => key !== cardKey);
    });
  }, []);

  const areBlank = keys.every((key) => blank.includes(key));
  const haveStayedBlank = useHasLasted(areBlank, PATIENCE_MS, undefined);
  return { isEmpty: keys.length === 0 || haveStayedBlank, reportBlank };
}
