/*
 * Shows loading placeholders, spinners and remote pictures, with timers standing in for real
 * loads. The useLoad hook turns a duration into a flag that is true for that long; Loads and
 * Spinners each call it and so have separate timers. Assets has no state and varies only the
 * picture it asks for.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mediaAddresses } from '#simulator/cloud';
import { NutritionPicture } from '#ui/icons';
import { RivuzeCard } from '#ui/layout';
import {
  RivuzeActivityIndicator,
  RivuzeAsset,
  RivuzeFixedSkeletonLoading,
  RivuzeLoadingSpinnerModal,
  RivuzeSkeletonLoading,
  RivuzeSpinnerLoading,
  RivuzeStaticSizeLoadingSpinner,
  SyncSpinnerView,
} from '#ui/loading';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

const ADVICE = 'A brisk walk of half an hour today brings you to your goal.';
/**
 * Spread into the assets as width and height. The drawing inside the skeleton takes the width
 * alone.
 */
const THUMBNAIL = { width: 80, height: 80 };

/**
 * Returns a running flag and a function that starts a load of the given milliseconds. After
 * load(300), lasts is 300 and the flag is true; the timer then sets lasts back to undefined and
 * the flag drops.
 */
function useLoad() {
  // Undefined means idle. The checks compare with undefined and not for truthiness, so a duration
  // of 0 would still count as a load and end through the timer.
  const [lasts, setLasts] = useState<number>();

  // Runs again only when the duration changes. Starting the same load twice keeps the first timer,
  // while a quick load pressed during a slow one replaces its 5000 ms with a fresh 300 ms.
  useEffect(() => {
    if (lasts === undefined) return undefined;
    const timer = setTimeout(() => setLasts(undefined), lasts);
    // Without this the old timer would cut a newer load short, or fire after the page has gone.
    return () => clearTimeout(timer);
  }, [lasts]);

  // The const assertion keeps this a pair; without it both elements would have the union type and
  // the callers could not call the second.
  return [lasts !== undefined, setLasts] as const;
}

/**
 * One flag drives the skeletons and the spinner, so both examples can be compared over the same
 * load. The note holds only while 300 ms is shorter than the time these components wait before
 * they show anything.
 */
function Loads() {
  const [loading, load] = useLoad();

  return (
    <Section title="A load" note="A quick one shows neither bars nor spinner.">
      <Row>
        <RivuzeSecondaryButton size="small" title="Quick load" onPress={() => load(300)} />
        <RivuzeSecondaryButton size="small" title="Slow load" onPress={() => load(5000)} />
      </Row>
      <Example label="RivuzeSkeletonLoading">
        <RivuzeCard style={styles.card}>
          <RivuzeSkeletonLoading loading={loading}>
            <NutritionPicture width={THUMBNAIL.width} />
          </RivuzeSkeletonLoading>
          <View style={styles.texts}>
            <RivuzeSkeletonLoading loading={loading} width="70%">
              <RivuzeText style={rivuzeFontsV2.h5}>Lunch</RivuzeText>
            </RivuzeSkeletonLoading>
            <RivuzeSkeletonLoading loading={loading} lines={2} height={14}>
              <RivuzeText style={rivuzeFontsV2.small}>
                Roasted vegetables with chickpeas and lemon
              </RivuzeText>
            </RivuzeSkeletonLoading>
          </View>
        </RivuzeCard>
      </Example>
      <Example label="RivuzeSpinnerLoading">
        <RivuzeCard>
          <RivuzeSpinnerLoading loading={loading} containerStyle={styles.area}>
            <RivuzeText>{ADVICE}</RivuzeText>
          </RivuzeSpinnerLoading>
        </RivuzeCard>
      </Example>
    </Section>
  );
}

/**
 * Nothing but the timer takes the modal away: block(4000) makes it visible and the end of those
 * four seconds hides it.
 */
function Spinners() {
  const [isBlocked, block] = useLoad();

  return (
    <Section title="Waiting">
      <Example label="RivuzeFixedSkeletonLoading">
        <RivuzeFixedSkeletonLoading loading showImmediately lines={3} height={14} />
      </Example>
      <Example label="RivuzeActivityIndicator, of a static size, SyncSpinnerView">
        <Row>
          <RivuzeActivityIndicator size={60} />
          <RivuzeStaticSizeLoadingSpinner visible size="base" />
          <RivuzeStaticSizeLoadingSpinner visible size={32} />
          <SyncSpinnerView />
        </Row>
      </Example>
      <Example label="RivuzeLoadingSpinnerModal">
        <RivuzeSecondaryButton size="medium" title="Block the page" onPress={() => block(4000)} />
        <RivuzeLoadingSpinnerModal visible={isBlocked} delay={350} opaque />
      </Example>
    </Section>
  );
}

/**
 * The ratio 2.18 is given twice, to the picture address and to the asset, and the two should
 * change together.
 */
function Assets() {
  return (
    <Section title="RivuzeAsset">
      <Example label="The full width" fullWidth>
        <RivuzeAsset
          type="image"
          src={mediaAddresses.picture('walk', 2.18)}
          fullWidthRatio={2.18}
          accessibilityLabel="Hills in the morning"
        />
      </Example>
      <Example label="By address, a drawing, slow">
        <Row>
          <RivuzeAsset type="svg" src={mediaAddresses.picture('sleep', 1)} {...THUMBNAIL} />
          <RivuzeAsset type="svg" src={NutritionPicture} {...THUMBNAIL} />
          <RivuzeAsset
            type="image"
            src={mediaAddresses.picture('slow')}
            showSpinner
            {...THUMBNAIL}
          />
        </Row>
      </Example>
      <Example label="Missing; broken, with an element of the caller's">
        <Row>
          <RivuzeAsset type="image" src={mediaAddresses.picture('missing')} {...THUMBNAIL} />
          <RivuzeAsset
            type="svg"
            src={mediaAddresses.picture('broken')}
            errorComponent={<RivuzeText>No picture</RivuzeText>}
            {...THUMBNAIL}
          />
        </Row>
      </Example>
    </Section>
  );
}

export default function Loading() {
  return (
    <>
      <Loads />
      <Spinners />
      <Assets />
    </>
  );
}

/**
 * The text column takes the width that the thumbnail leaves, and the 70% of the title skeleton is
 * a share of that column.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  texts: { flex: 1, gap: rivuzeSpacing.small },
  area: { height: 170 },
});
