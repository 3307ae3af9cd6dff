/*
 * Shows a pressable row for the program content behind a workout and opens that content's detail
 * page. The exported component draws nothing for an empty id; otherwise it mounts an inner row
 * that loads the content's details through the workout client. The title, the provider line, the
 * picture and the page to open all come from that one result, with a general title and page to
 * fall back on.
 */
import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { useAsyncLoader } from '#platform/loading';
import { WorkoutClient } from '#programs';
import { extendsBaseProps } from '#ui/base';
import { RivuzeAsset } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;

const PICTURE = 80;

/**
 * An undefined type, as before the details have loaded, falls through to the general page, and so
 * does a type that has no page of its own here.
 */
function getPageName(contentType: string | undefined) {
  if (contentType === 'AI_WORKOUT') return 'MyLabsInteractiveWorkoutDetailPage';
  if (contentType === 'CHECK_IN_WORKOUT') return 'MyLabsCheckInWorkoutDetailPage';
  return 'MyLabsWorkoutDetailPage';
}

function LabWorkout({ contentId }: { contentId: string }) {
  // The callback keeps its identity while contentId stays the same, so the loader gets a new
  // function when there is other content to load and not on each render.
  const find = useCallback(
    () => WorkoutClient.getActivitySessionDetailComponents(contentId),
    [contentId],
  );
  const { value: components, status } = useAsyncLoader(find);

  const page = getPageName(components?.contentType);
  const title =
    components?.contentTitle ?? getString('activity_detail_lab_workout_default_content_title');
  // Without a provider name, the provider text below stays undefined or empty, which leaves it out
  // of both the row and its accessibility label.
  const providerName = components?.provider?.name;
  const provider =
    providerName &&
    getString('activity_detail_lab_workout_provider_name', { provider: providerName });

  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: provider ? `${title}, ${provider}` : title,
      })}
      // The row waits for the content's type, which decides which page opens.
      disabled={status === 'loading'}
      onPress={() => navigate(page, { contentId })}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <RivuzeText numberOfLines={2} style={styles.title}>
          {title}
        </RivuzeText>
        {!!provider && (
          <RivuzeText numberOfLines={1} style={styles.provider}>
            {provider}
          </RivuzeText>
        )}
      </View>
      {!!components?.contentImage && (
        <RivuzeAsset
          type="image"
          src={components.contentImage}
          width={PICTURE}
          height={PICTURE}
          testID="activity-session-lab-image"
          containerStyle={styles.picture}
        />
      )}
    </Pressable>
  );
}

/** A link to the program's workout that the person followed. */
export function ActivitySessionLabWorkout({
  contentId,
}: {
  /** The content's id. Empty if the workout wasn't from a program. */
  contentId: string;
}) {
  // The check sits outside LabWorkout because hooks can't be called conditionally; this way an
  // empty id starts no request.
  return contentId ? <LabWorkout contentId={contentId} /> : null;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    height: 96,
    marginBottom: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  texts: { flex: 1 },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brand700 },
  provider: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  picture: { overflow: 'hidden', borderRadius: cornerRadius },
});
