import { useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';

import type { VbcScan, VbcScanAsset } from '../../store';
import { figureArea } from './figureArea';
import { Backdrop } from './placeholders';
import { ScanImageView } from './ScanImageView';

interface ScanPhotosProps extends Pick<VbcScan, 'gender'> {
  /** Those that are on the phone. */
  photos: readonly VbcScanAsset[];
  /** The side in view: at first, and after each swipe. */
  shownDescriptor: string;
  onShow: (descriptor: string) => void;
}

/** A swipe across turns the body, as with its model. */
export function ScanPhotos({ gender, photos, shownDescriptor, onShow }: ScanPhotosProps) {
  const [width, setWidth] = useState(0);
  const view = useRef<ScrollView>(null);

  function goToShown() {
    const place = photos.findIndex(({ descriptor }) => descriptor === shownDescriptor);
    view.current?.scrollTo({ x: Math.max(0, place) * width, animated: false });
  }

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
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={follow}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
        onContentSizeChange={goToShown}
        style={figureArea}
        testID="scan-photos"
      >
        {photos.map(({ assetId, descriptor, fileUri = '' }) => (
          <View key={assetId} style={{ width }}>
            <ScanImageView uri={fileUri} gender={gender} viewType={descriptor} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
