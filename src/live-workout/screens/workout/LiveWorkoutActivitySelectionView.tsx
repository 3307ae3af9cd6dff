/*
 * Lets a person choose an activity and start a workout, or go back to one that is under way. The
 * chosen type is held here and passed down to the thumbnail, the short list and the sheet, and
 * both ways of choosing come back through `choose`. The button goes through `begin`, which either
 * opens the notice about the disconnected band or navigates to the workout's page with the chosen
 * type. A single state says which sheet is open.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate, useIsPageFocused } from '#core/navigation';
import { useLiveWorkoutSession } from '#live-workout/engine';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { SessionSubtype } from '#platform/health-data';
import { RivuzeLivePageContentWrapper } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, selectForMireoLite } from '#ui/tokens';

import { LiveWorkoutBackground } from '../heart-rate/pictures';
import { useBandState } from '../heart-rate/useBandState';
import { getDeviceLocalization } from '../parts/deviceLocalization';
import { LiveWorkoutBandStateIndicator } from '../parts/running/LiveWorkoutBandStateIndicator';
import { LiveWorkoutSelectedActivityThumbnail } from '../parts/selection/LiveWorkoutSelectedActivityThumbnail';
import { LiveWorkoutShowMoreText } from '../parts/selection/LiveWorkoutShowMoreText';
import { LiveWorkoutTypeSelectButtomSheet } from '../parts/selection/LiveWorkoutTypeSelectButtomSheet';
import { LiveWorkoutTypeSelectList } from '../parts/selection/LiveWorkoutTypeSelectList';
import { usePhoneSize } from '../parts/usePhoneSize';
import { logButtonTap } from './workoutEvents';

/**
 * The function is called without its object here, so it has to work without `this`.
 */
const { getString } = liveWorkoutLocalization;

/** The list only has as many as fit, as screen readers would read the hidden ones too. */
const OFFERED = [
  'Running',
  'Walking',
  'Cycling',
  'Yoga',
  'Weightlifting',
  'Hiking',
  'Swimming',
  'Rowing',
] as const;

/**
 * The measurement is stopped when the page has the focus, not when it's merely mounted. The effect
 * runs again each time the focus returns.
 */
function useFirstDrawingMetric(): void {
  const isFocused = useIsPageFocused();
  useEffect(() => {
    if (!isFocused) return;
    liveWorkoutMetrics.stopTimerAndRecordForegroundOnlyLatency('firstSetUpScreenRender');
  }, [isFocused]);
}

/**
 * Tells the person that the band is disconnected. The button and the sheet's own closing both call
 * `onClose`, so neither starts a workout: after connecting the band, the person has to press the
 * begin button again.
 */
function BandDisconnectedSheet(props: { isVisible: boolean; onClose: () => void }) {
  const texts = getDeviceLocalization();
  return (
    <RivuzeBottomSheetContent
      visible={props.isVisible}
      onCloseTouch={props.onClose}
      headline={getString('live_workout_band_disconnected_sheet_title')}
      ctaButtonText={getString('live_workout_band_disconnected_sheet_button')}
      ctaButtonOnPress={props.onClose}
    >
      <RivuzeText
        accessibilityLabel={texts.getString(
          'activity_before_live_workout_band_disconnected_bottomsheet_accessbility_text',
        )}
      >
        {texts.getString('activity_before_live_workout_band_disconnected_bottomsheet_text')}
      </RivuzeText>
    </RivuzeBottomSheetContent>
  );
}

/** Where a person begins a workout, or returns to the running one. */
export function LiveWorkoutActivitySelectionView() {
  // The choice starts with the first entry of `OFFERED`, so there is a type to begin with before
  // anything is tapped. A type from the sheet needn't be in the short list, and then none of the
  // list's buttons is shown as selected.
  const [selectedType, setSelectedType] = useState<SessionSubtype>('Running');
  // One value for both sheets means that they can't be open at the same time, and null closes
  // whichever is open.
  const [openSheet, setOpenSheet] = useState<'types' | 'band' | null>(null);
  const { accessoryStatus } = useBandState();
  // Small and medium phones both count as smaller for the list: up to a width of 375 it has two
  // rows, and above that three.
  const { isLargePhone } = usePhoneSize();
  const held = useLiveWorkoutSession();
  // A session may still be held after its end. The check of `endTime` makes such a one count as
  // not running, so the button offers to begin and the band is required again.
  const isTraining = held !== null && !held.endTime;
  useFirstDrawingMetric();

  // The tap is logged before the band is checked, so a press that just leads to the notice is
  // counted as well.
  function begin() {
    logButtonTap('BeginButton', { objectValue: selectedType });
    // If a workout is running already, it continues without the band.
    if (accessoryStatus === 'Disconnected' && !isTraining) return setOpenSheet('band');
    // A running workout is returned to by the same call, and the type that is passed is the one
    // selected here, which may differ from the running workout's.
    navigate('LiveWorkoutOngoingSessionPage', { sessionSubtype: selectedType });
  }

  // The list gives the position as text, so tapping Cycling logs "3". Without a position, the
  // spread of undefined adds nothing, and the event has no `position` key at all.
  function choose(type: SessionSubtype, position?: string) {
    logButtonTap('ActivityType', { objectValue: type, ...(position && { position }) });
    setSelectedType(type);
    // After a choice in the sheet, this is what closes it. For a tap in the list, no sheet is open
    // and the value stays null.
    setOpenSheet(null);
  }

  // The header, the content and the button are stacked in this order. The sheets stay in the tree
  // and are shown or hidden by `openSheet`.
  return (
    <RivuzeLivePageContentWrapper fullpage backgroundImage={LiveWorkoutBackground}>
      <View style={styles.header}>
        <RivuzeText role="heading" style={styles.title}>
          {getString('live_workout_tab_title')}
        </RivuzeText>
        <LiveWorkoutBandStateIndicator />
      </View>
      <View style={styles.content}>
        <RivuzeText style={styles.description}>
          {getString('live_workout_session_type_select_description')}
        </RivuzeText>
        <LiveWorkoutSelectedActivityThumbnail selectedType={selectedType} />
        <LiveWorkoutTypeSelectList
          activityList={OFFERED}
          selectedActivityType={selectedType}
          onSelectedActivityType={choose}
          isSmallerScreen={!isLargePhone}
        />
        <LiveWorkoutShowMoreText toggleActivityListModalVisible={() => setOpenSheet('types')} />
      </View>
      <RivuzeDefaultButton
        // In the lite look, the primary button is black, which is also the background's color.
        style={selectForMireoLite('secondary', 'primary')}
        title={getString(isTraining ? 'live_workout_return_button' : 'live_workout_begin_button')}
        onPress={begin}
        containerStyle={styles.begin}
      />
      <LiveWorkoutTypeSelectButtomSheet
        isVisible={openSheet === 'types'}
        onCloseTouch={() => setOpenSheet(null)}
        onItemSelected={choose}
        selectedActivityType={selectedType}
      />
      <BandDisconnectedSheet isVisible={openSheet === 'band'} onClose={() => setOpenSheet(null)} />
    </RivuzeLivePageContentWrapper>
  );
}

/**
 * `content` grows to fill the height that is left, which pushes the button to the bottom, and
 * spreads its own parts over that space.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
  content: {
    flexGrow: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: rivuzeSpacing.outsideGutter,
    paddingBottom: 0,
  },
  description: { ...rivuzeFontsV2.large, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
  begin: {
    alignSelf: 'stretch',
    marginTop: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.huge,
    marginBottom: rivuzeSpacing.large,
  },
});
