import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import {
  useLabDomain,
  useWaitsForPage,
  type BrowsePageConfigEntry,
  type ContentCardData,
} from '#programs/base';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings, describeFailure } from '#ui/strings';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ContentCardSkeleton } from '../skeletons';
import { CardRow, useCarouselCardWidth, type CardRowProps } from './CardRow';
import { LabCarousel } from './LabCarousel';
import { useCatalogPages, type LoadPage } from './useCatalogPages';

interface CatalogCardsProps extends Omit<CardRowProps, 'cardsData' | 'onEndReached' | 'footer'> {
  /** The key of the filters for which cards are loaded. */
  filterKey: string;
  /** The state of the load. */
  entry?: BrowsePageConfigEntry;
  /** The loaded cards. Undefined until there are some. */
  cardsData?: readonly ContentCardData[];
  loadPage: LoadPage;
  hasOnePage?: boolean;
  /**
   * Whether another carousel of the page shows failures. This one then keeps its place, and goes on
   * trying.
   */
  failsQuietly?: boolean;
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

const Failure = ({ error, onTryAgain }: { error: unknown; onTryAgain: () => void }) => (
  <LiveRegion role="alert" style={styles.failure}>
    <RivuzeText style={styles.message}>{describeFailure(error)}</RivuzeText>
    <TryAgain onPress={onTryAgain} />
  </LiveRegion>
);

/** Keeps the loaded cards on the page, as the slice drops older ones. */
function useLastCards(cardsData: readonly ContentCardData[] | undefined) {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const [last, setLast] = useState({ lifetime, cardsData });
  const isSame = last.lifetime === lifetime;
  if (!isSame || (cardsData && cardsData !== last.cardsData)) setLast({ lifetime, cardsData });
  return cardsData ?? (isSame ? last.cardsData : undefined);
}

function CardsOfOneQuestion(props: CatalogCardsProps) {
  const { entry, hasOnePage, failsQuietly, header, carouselStyle, ...row } = props;
  // Each draw makes a new function, so the first one is kept.
  const [loadPage] = useState(() => props.loadPage);
  const { tryAgain, loadNext } = useCatalogPages(loadPage);
  const cardsData = useLastCards(props.cardsData);
  const hasFailed = entry?.error !== undefined && !entry.loading;
  const isTold = useWaitsForPage(hasFailed, tryAgain) || failsQuietly;

  if (cardsData?.length === 0) return null;
  if (!cardsData) {
    return (
      <LabCarousel header={header} style={carouselStyle}>
        {hasFailed && !isTold ? <Failure error={entry.error} onTryAgain={tryAgain} /> : <Loading />}
      </LabCarousel>
    );
  }

  const hasNextPage = !hasOnePage && Boolean(entry?.config?.paginationToken);
  const footer = (
    <View style={styles.more}>
      {hasFailed ? <TryAgain onPress={tryAgain} /> : <RivuzeActivityIndicator />}
    </View>
  );
  return (
    <LabCarousel header={header} style={carouselStyle}>
      <CardRow
        {...row}
        cardsData={cardsData}
        onEndReached={hasNextPage && !hasFailed ? loadNext : undefined}
        footer={hasNextPage && !(hasFailed && isTold) ? footer : undefined}
      />
    </LabCarousel>
  );
}

/** Loads cards from the catalog while it's shown. If there are none, it takes no room. */
export const CatalogCards = (props: CatalogCardsProps) => (
  <CardsOfOneQuestion key={props.filterKey} {...props} />
);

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
