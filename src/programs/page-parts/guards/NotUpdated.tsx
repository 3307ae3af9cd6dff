import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { FailureBanner } from '#ui/banners';
import { rivuzeSpacing } from '#ui/tokens';

interface NotUpdatedProps {
  /** In place of "it may be a little old". */
  text?: string;
  onTryAgain: () => void;
}

/** Above what a page has known before: what is newer couldn't be loaded. */
export const NotUpdated = ({
  text = getString('ridez_not_updated'),
  onTryAgain,
}: NotUpdatedProps) => (
  <View style={styles.banner}>
    <FailureBanner bannerID="programs-not-updated" text={text} onTryAgain={onTryAgain} />
  </View>
);

const styles = StyleSheet.create({ banner: { paddingBottom: rivuzeSpacing.small } });
