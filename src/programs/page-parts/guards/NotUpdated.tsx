import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { FailureBanner } from '#ui/banners';
import { rivuzeSpacing } from '#ui/tokens';

interface NotUpdatedProps {
  /** A text to show instead of "it may be a little old". */
  text?: string;
  onTryAgain: () => void;
}

/** Says that newer data couldn't be loaded, above what a page has known before. */
export const NotUpdated = ({
  text = getString('ridez_not_updated'),
  onTryAgain,
}: NotUpdatedProps) => (
  <View style={styles.banner}>
    <FailureBanner bannerID="programs-not-updated" text={text} onTryAgain={onTryAgain} />
  </View>
);

const styles = StyleSheet.create({ banner: { paddingBottom: rivuzeSpacing.small } });
