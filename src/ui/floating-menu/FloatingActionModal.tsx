import { Pressable, StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { IcoLiveHeartRate, IcoRunningFigure } from '#ui/icons';
import { appLocalization } from '#ui/strings';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { BaseActionMenuButton, ENTRY_HEIGHT } from './BaseActionMenuButton';
import { CloseFloatingActionMenuButton } from './CloseFloatingActionMenuButton';

/** The menu's entries from bottom to top. */
const ENTRIES = [
  { route: 'LiveHeartRateLivePage', title: 'live_heart_rate_fab_button', Icon: IcoLiveHeartRate },
  { route: 'LiveWorkoutLivePage', title: 'live_workout_fab_button', Icon: IcoRunningFigure },
] as const;

const ENTRY_STEP = ENTRY_HEIGHT + rivuzeSpacing.base;
const ABOVE_CLOSE_BUTTON = rivuzeSpacing.medium + ENTRY_STEP;

/** The menu of live features. It's a separate page, presented as a transparent modal. */
export function FloatingActionModal() {
  const { goBack } = usePageHandle();
  const { getString } = appLocalization;

  return (
    // An iPhone would leave out a plain view, and VoiceOver's gesture for leaving with it.
    <View collapsable={false} style={styles.page} onAccessibilityEscape={goBack}>
      <Pressable
        role="button"
        aria-label={getString('a11y_close_fab')}
        onPress={() => goBack()}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      {ENTRIES.map(({ route, title, Icon }, position) => (
        <BaseActionMenuButton
          key={title}
          Icon={Icon}
          title={getString(title)}
          accessibilityLabel={getString(`a11y_${title}`)}
          onPressRouteName={route}
          bottomPadding={ABOVE_CLOSE_BUTTON + position * ENTRY_STEP}
        />
      ))}
      <CloseFloatingActionMenuButton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  backdrop: { backgroundColor: rivuzeColorsV2.unitsLightBackground, opacity: 0.3 },
});
