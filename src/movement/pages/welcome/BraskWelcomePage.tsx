import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { getState } from '#core/store';
import { IcoPlay } from '#ui/icons';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { assessmentCallbackAfterWelcomePage } from '../../assessments/completion';
import { isPastExpiration } from '../../base/dates';
import { showErrorToast } from '../../base/toasts';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { BraskCommonButton } from '../../views/controls';
import { BraskHealthDisclaimer, StretchPicture } from '../../views/explanations';
import { fetchWelcomeVideoUrl } from './fetchWelcomeVideoUrl';

const { getString } = braskLocalization;

function getKnownVideoUrl(): string | undefined {
  const { welcomeVideoUrl, welcomeVideoUrlExpiry } = getState().braskDomain?.mediaState ?? {};
  return isPastExpiration(welcomeVideoUrlExpiry) ? undefined : welcomeVideoUrl;
}

/** Shows what an assessment looks like. */
function WelcomeVideoButton() {
  const page = usePageHandle();
  const [isLoading, setIsLoading] = useState(false);

  async function watch() {
    setIsLoading(true);
    try {
      const videoUrl = getKnownVideoUrl() ?? (await fetchWelcomeVideoUrl());
      // By now they may be elsewhere.
      if (!page.isFocused()) return;
      page.navigate('MultipleVideoPlayer', {
        videoUrl,
        videoName: getString('welcome_title'),
        contentType: 'BRASK_WELCOME',
        autoPlay: true,
      });
    } catch {
      if (page.isFocused()) showErrorToast('welcome_video_failed');
    } finally {
      setIsLoading(false);
    }
  }

  return (
    <RivuzeSecondaryButton
      title={getString('welcome_watch_video')}
      icon={<IcoPlay color={rivuzeColorsV2.brand600} width={ICON_SIZE} height={ICON_SIZE} />}
      isLoading={isLoading}
      onPress={() => void watch()}
    />
  );
}

/** What an assessment is, for all who have never taken one. */
export function BraskWelcomePage() {
  const page = usePageHandle();
  useEffect(() => braskAnalyticsEventLogger.logViewNavigation('brask_welcome_page'), []);

  return (
    <RivuzeNavigationScrollingChildPage
      testID="brask-welcome-page"
      title={getString('hub_card_title')}
      shouldRenderSyncSpinner={false}
    >
      <View style={styles.opening}>
        <StretchPicture style={styles.picture} />
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {getString('welcome_title')}
        </RivuzeText>
        <RivuzeText style={rivuzeFontsV2.paragraphBase}>{getString('welcome_text')}</RivuzeText>
        <WelcomeVideoButton />
      </View>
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
      <View style={styles.start}>
        <BraskCommonButton
          title={getString('welcome_start')}
          onPress={() =>
            page.navigate('BraskSetupPage', {
              firstTimeUser: true,
              assessmentEndCallback: assessmentCallbackAfterWelcomePage,
            })
          }
        />
      </View>
      <BraskHealthDisclaimer containerStyle={styles.disclaimer} />
    </RivuzeNavigationScrollingChildPage>
  );
}

const ICON_SIZE = 16;

const styles = StyleSheet.create({
  opening: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  picture: { alignSelf: 'center' },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brandText },
  section: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
  subtitle: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
  start: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  disclaimer: { paddingVertical: rivuzeSpacing.medium },
});
