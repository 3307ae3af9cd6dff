import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { onInternetReachable } from '#platform/utilities';
import {
  getString,
  useLabDomain,
  type BrowsePageConfigEntry,
  type ContentCardData,
} from '#programs/base';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ContentCardSkeleton } from '../skeletons';
import { CardRow, useCarouselCardWidth, type CardRowProps } from './CardRow';
import { LabCarousel } from './LabCarousel';

interface CatalogCardsProps extends Omit<CardRowProps, 'cardsData' | 'onEndReached' | 'footer'> {
  /** Names what is asked for. */
  filterKey: string;
  /** How the load for it stands. */
  entry?: BrowsePageConfigEntry;
  /** Undefined until some were loaded. */
  cardsData?: readonly ContentCardData[];
  /** Does nothing as long as what is held is fresh. */
  load: () => Promise<void>;
  /** Without it, there is one page. */
  loadNext?: () => Promise<void>;
  header?: ReactNode;
  carouselStyle?: StyleProp<ViewStyle>;
}

const TryAgain = ({ onPress }: { onPress: () => void }) => (
  <RivuzeLinkButton text={commonStrings.getString('try_again')} onPress={onPress} />
);

function Loading() {
  const width = useCarouselCardWidth();
  return (
    <ScrollView horizontal scrollEnabled={false} contentContainerStyle={styles.loading}>
      <ContentCardSkeleton isCarousel width={width} />
      <ContentCardSkeleton isCarousel width={width} />
    </ScrollView>
  );
}

const Failure = ({ onTryAgain }: { onTryAgain: () => void }) => (
  <View role="alert" style={styles.failure}>
    <RivuzeText style={styles.message}>{getString('ridez_render_error')}</RivuzeText>
    <TryAgain onPress={onTryAgain} />
  </View>
);

/** The slice keeps the latest questions only. What this one has found stays on the page. */
function useLastCards(cardsData: readonly ContentCardData[] | undefined, question: string) {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const [last, setLast] = useState({ lifetime, question, cardsData });
  const isSame = last.lifetime === lifetime && last.question === question;
  if (!isSame || (cardsData && cardsData !== last.cardsData)) {
    setLast({ lifetime, question, cardsData });
  }
  return cardsData ?? (isSame ? last.cardsData : undefined);
}

/** Loads cards from the catalog as long as it's shown. When there are none, it takes no room. */
export function CatalogCards(props: CatalogCardsProps) {
  const { filterKey, entry, load, loadNext, header, carouselStyle, ...row } = props;
  const cardsData = useLastCards(props.cardsData, filterKey);
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const hasFailed = entry?.error !== undefined && !entry.loading;

  const continueLoading = () => void (cardsData ? loadNext : load)?.();
  const onFirstShown = useEffectEvent(() => void load());
  const onReconnected = useEffectEvent(continueLoading);
  useEffect(() => onFirstShown(), [filterKey, lifetime]);
  useEffect(
    () => (hasFailed ? onInternetReachable(() => onReconnected()) : undefined),
    [hasFailed],
  );

  if (cardsData?.length === 0) return null;
  if (!cardsData) {
    return (
      <LabCarousel header={header} style={carouselStyle}>
        {hasFailed ? <Failure onTryAgain={continueLoading} /> : <Loading />}
      </LabCarousel>
    );
  }

  const hasNextPage = loadNext !== undefined && Boolean(entry?.config?.paginationToken);
  const footer = (
    <View style={styles.more}>
      {hasFailed ? <TryAgain onPress={continueLoading} /> : <RivuzeActivityIndicator />}
    </View>
  );
  return (
    <LabCarousel header={header} style={carouselStyle}>
      <CardRow
        {...row}
        key={filterKey}
        cardsData={cardsData}
        onEndReached={hasNextPage && !hasFailed ? continueLoading : undefined}
        footer={hasNextPage ? footer : undefined}
      />
    </LabCarousel>
  );
}

const styles = StyleSheet.create({
  loading: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  failure: {
    alignItems: 'flex-start',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.outsideGutter,
  },
  message: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
  more: { paddingHorizontal: rivuzeSpacing.large },
});
