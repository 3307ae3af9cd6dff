/*
 * Introduces assessments to a newcomer and offers two ways on: a button that opens the setup page,
 * and a link that plays a film. A press on the link takes the film's address from the store if it
 * hasn't expired, and otherwise awaits fetchWelcomeVideoUrl, which stores what it finds for the
 * next press. The page's own state is just whether a lookup is running, and that disables the link
 * meanwhile.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { getState } from '#core/store';
import { RivuzeNumberedList } from '#ui/lists';
import { PageMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { assessmentCallbackAfterWelcomePage } from '../../assessments/completion';
import { isPastExpiration } from '../../base/dates';
import { showFailureToast } from '../../base/toasts';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { BraskHealthDisclaimer, StretchPicture } from '../../views/explanations';
import { fetchWelcomeVideoUrl } from './fetchWelcomeVideoUrl';

const { getString } = braskLocalization;

/**
 * Reads the store at the moment of the press and doesn't subscribe to it. Without any domain state
 * both fields are undefined, so the answer is undefined whatever the date check says.
 */
function getKnownVideoUrl(): string | undefined {
  const { welcomeVideoUrl, welcomeVideoUrlExpiry } = getState().braskDomain?.mediaState ?? {};
  // An address stored at 10:00 expires at 10:30, so a press at 10:40 gets undefined here and leads
  // to a new lookup.
  return isPastExpiration(welcomeVideoUrlExpiry) ? undefined : welcomeVideoUrl;
}

/** Shows a film of an assessment. */
function useWelcomeVideo() {
  const page = usePageHandle();
  const [isLoading, setIsLoading] = useState(false);

  async function watch() {
    setIsLoading(true);
    try {
      // The await has to stay inside the try: a promise that was merely returned would reject past
      // the catch, and no toast would appear.
      const videoUrl = getKnownVideoUrl() ?? (await fetchWelcomeVideoUrl());
      // The person may have left the page by now.
      if (!page.isFocused()) return;
      page.navigate('MultipleVideoPlayer', {
        videoUrl,
        videoName: getString('welcome_title'),
        contentType: 'BRASK_WELCOME',
        autoPlay: true,
      });
    } catch {
      // Somebody who has left gets no toast about a film they no longer wait for. The failed
      // lookup has been put in the store by then.
      if (page.isFocused()) await showFailureToast('welcome_video_failed');
    } finally {
      // Runs after the early return as well, so a person who comes back to this page finds the
      // link enabled.
      setIsLoading(false);
    }
  }

  return { isLoading, watch };
}

/** Explains assessments to people who have never taken one. */
export function BraskWelcomePage() {
  const page = usePageHandle();
  const video = useWelcomeVideo();
  // The empty list logs the view once per mount. The logger returns nothing, so React gets no
  // cleanup function.
  useEffect(() => braskAnalyticsEventLogger.logViewNavigation('brask_welcome_page'), []);

  return (
    <RivuzeNavigationScrollingChildPage
      testID="brask-welcome-page"
      title={getString('hub_card_title')}
      shouldRenderSyncSpinner={false}
    >
      <PageMessage
        picture={StretchPicture}
        title={getString('welcome_title')}
        text={getString('welcome_text')}
        action={{
          title: getString('welcome_start'),
          onPress: () =>
            page.navigate('BraskSetupPage', {
              firstTimeUser: true,
              assessmentEndCallback: assessmentCallbackAfterWelcomePage,
            }),
        }}
        link={{
          text: getString('welcome_watch_video'),
          disabled: video.isLoading,
          // The press handler doesn't wait. A failed lookup is handled within watch.
          onPress: () => void video.watch(),
        }}
      />
      <View style={styles.section}>
        <RivuzeText role="heading" aria-level={2} style={styles.subtitle}>
          {getString('welcome_steps_title')}
        </RivuzeText>
        <RivuzeNumberedList
          texts={[
            getString('welcome_step_film'),
            getString('welcome_step_scores'),
            getString('welcome_step_exercise'),
          ]}
        />
      </View>
      <View style={styles.section}>
        <RivuzeText role="heading" aria-level={2} style={styles.subtitle}>
          {getString('welcome_privacy_title')}
        </RivuzeText>
        <RivuzeText style={rivuzeFontsV2.paragraphBase}>
          {getString('welcome_privacy_text')}
        </RivuzeText>
      </View>
      <BraskHealthDisclaimer containerStyle={styles.disclaimer} />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
  subtitle: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
  disclaimer: { paddingVertical: rivuzeSpacing.medium },
});
