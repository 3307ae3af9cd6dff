import { StyleSheet, View } from 'react-native';

import { usePageHandle, type PageErrorViewProps, type PageFallbacks } from '#core/navigation';
import { PageMessage } from '#ui/first-view';
import { ErrorPicture } from '#ui/icons';
import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { commonStrings } from '#ui/strings';
import { rivuzeDurations } from '#ui/tokens';

import { getString } from '../strings';
import { SafePage } from './SafePage';

/**
 * Shows while a page loads. It stays empty at first, as a spinner would only flash for most pages.
 */
function LoadingView() {
  return (
    <View style={styles.middle}>
      <DeferredTimeRendering delayMs={rivuzeDurations.layout}>
        <RivuzeActivityIndicator />
      </DeferredTimeRendering>
    </View>
  );
}

function ErrorView({ retry }: PageErrorViewProps) {
  const { canGoBack, goBack } = usePageHandle();

  return (
    <SafePage>
      <PageMessage
        role="alert"
        picture={ErrorPicture}
        title={getString('page_failed_title')}
        text={getString('page_failed_text')}
        action={{ title: commonStrings.getString('try_again'), onPress: retry }}
        link={canGoBack() ? { text: getString('page_failed_go_back'), onPress: goBack } : undefined}
      />
    </SafePage>
  );
}

export const pageFallbacks: PageFallbacks = { LoadingView, ErrorView };

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
