/*
 * Offers to connect the phone's health store and leads the person through the system's request.
 * Until it is known whether there is a store, a spinner stands in for the content; without a
 * store, a notice takes the place of the button. The step goes from offering to asking on a press,
 * then to asked, which opens the bottom sheet, or back to offering after an error. Finishing the
 * sheet leaves the page, while cancelling it only closes it.
 */
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import ListChecks from 'lucide-react-native/icons/list-checks';
import Settings from 'lucide-react-native/icons/settings';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThirdPartyHealthDataModule } from '#connectivity/accessory';
import { usePageHandle } from '#core/navigation';
import { wrapSvgWithColor } from '#ui/icons';
import { PictureSpace, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { thirdPartyHealthDataMetrics } from '../metrics';
import { PageSpinner } from '../PageSpinner';
import { HealthkitPermissionsInstructions } from '../pictures';
import { getString } from '../strings';
import { showErrorToast } from '../toasts';
import { RivuzeIconList } from './RivuzeIconList';
import { ThirdPartyHealthDataBottomSheet } from './ThirdPartyHealthDataBottomSheet';
import { useHasHealthStore } from './useHasHealthStore';

const PICTURE_HEIGHT = 180;
const SHEET_PICTURE_WIDTH = 144;

/**
 * The names are parts of string keys: "choice" leads to health_store_choice_title and
 * health_store_choice_description. A new point needs both strings.
 */
const POINTS = [
  { name: 'together', icon: wrapSvgWithColor(HeartPulse, rivuzeColorsV2.brand700) },
  { name: 'choice', icon: wrapSvgWithColor(ListChecks, rivuzeColorsV2.brand700) },
  { name: 'change', icon: wrapSvgWithColor(Settings, rivuzeColorsV2.brand700) },
] as const;

/**
 * Wrapped once at module level, so that every press goes through the same metrics recorder.
 */
const requestAccess = thirdPartyHealthDataMetrics.decorateAsync('RequestAccess')(
  ThirdPartyHealthDataModule.requestOSFitnessDataAccess,
);

/**
 * Connects the phone's health store. The phone doesn't report what the person has allowed, so the
 * page ends with where to find that.
 */
export default function HealthKitPage() {
  const page = usePageHandle();
  const hasHealthStore = useHasHealthStore();
  // One value drives both the button's loading state and the sheet, so the two can't show at the
  // same time.
  const [step, setStep] = useState<'offering' | 'asking' | 'asked'>('offering');

  function connect() {
    // Set before the request starts, so that the button shows as loading while the system's dialog
    // is open.
    setStep('asking');
    requestAccess().then(
      () => setStep('asked'),
      () => {
        showErrorToast();
        // Going back to the offer makes the button usable again for another try.
        setStep('offering');
      },
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('health_store_title')}>
      {hasHealthStore === undefined ? (
        <PageSpinner />
      ) : (
        <View style={styles.content}>
          <PictureSpace height={PICTURE_HEIGHT}>
            <HealthkitPermissionsInstructions width="100%" height="100%" />
          </PictureSpace>
          <RivuzeText role="heading" aria-level={2} style={styles.heading}>
            {getString('health_store_heading')}
          </RivuzeText>
          <RivuzeIconList
            listItems={POINTS.map(({ name, icon }) => ({
              icon,
              title: getString(`health_store_${name}_title`),
              description: getString(`health_store_${name}_description`),
            }))}
          />
          <View style={styles.action}>
            {hasHealthStore ? (
              <RivuzeDefaultButton
                style="primary"
                title={getString('health_store_connect')}
                isLoading={step === 'asking'}
                onPress={connect}
              />
            ) : (
              <RivuzeText role="alert">{getString('health_store_unavailable')}</RivuzeText>
            )}
          </View>
        </View>
      )}
      <ThirdPartyHealthDataBottomSheet
        isVisible={step === 'asked'}
        cancelOnPress={() => setStep('offering')}
        image={<HealthkitPermissionsInstructions width={SHEET_PICTURE_WIDTH} />}
        title={getString('health_store_asked_title')}
        description={getString('health_store_asked_description')}
        actionText={getString('health_store_done')}
        actionOnPress={() => {
          // Closes the sheet before leaving, so that it isn't still open if this page stays
          // mounted.
          setStep('offering');
          page.goBack();
        }}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

/**
 * The content fills at least the page's height, and the automatic top margin of the action pushes
 * the button to the bottom.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
  heading: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  action: { marginTop: 'auto' },
});
