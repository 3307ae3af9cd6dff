import { useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';

import { RivuzePaginationDots } from '#ui/lists';
import { rivuzeSpacing } from '#ui/tokens';

import type { VbcScan, VbcScanAsset } from '../../store';
import { Backdrop } from './placeholders';
import { THUMBNAIL } from './places';
import { ScanImageView } from './ScanImageView';

interface ScanPhotosProps extends Pick<VbcScan, 'gender'> {
  /** The photos that are on the phone. */
  photos: readonly VbcScanAsset[];
  /** The side that shows at first, and after each swipe. */
  shownDescriptor: string;
  onShow: (descriptor: string) => void;
}

/** Shows the photos. A swipe to the side turns the body, as with its model. */
export function ScanPhotos({ gender, photos, shownDescriptor, onShow }: ScanPhotosProps) {
  const [width, setWidth] = useState(0);
  const view = useRef<ScrollViewInstance>(null);

  const shown = Math.max(
    0,
    photos.findIndex(({ descriptor }) => descriptor === shownDescriptor),
  );
  const goToShown = () => view.current?.scrollTo({ x: shown * width, animated: false });

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const photo = photos[Math.round(nativeEvent.contentOffset.x / width)];
    if (photo && photo.descriptor !== shownDescriptor) onShow(photo.descriptor);
  }

  return (
    <View style={styles.fill}>
      <Backdrop />
      <ScrollView
        ref={view}
        horizontal
        scrollsToTop={false}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={follow}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
        onContentSizeChange={goToShown}
        style={StyleSheet.absoluteFill}
        testID="scan-photos"
      >
        {photos.map(({ assetId, descriptor, fileUri = '' }) => (
          <View key={assetId} style={{ width }}>
            <ScanImageView uri={fileUri} gender={gender} viewType={descriptor} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        <RivuzePaginationDots dotsLength={photos.length} activeDotIndex={shown} />
      </View>
    </View>
  );
}

/** The dots are above the thumbnail, and need room for their own gutters. */
const DOTS_WIDTH = 4 * rivuzeSpacing.outsideGutter;

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  dots: {
    position: 'absolute',
    right: THUMBNAIL.margin + (THUMBNAIL.width - DOTS_WIDTH) / 2,
    bottom: THUMBNAIL.margin + THUMBNAIL.height + rivuzeSpacing.small,
    width: DOTS_WIDTH,
  },
});
