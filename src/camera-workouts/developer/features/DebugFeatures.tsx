import { ScrollView, StyleSheet } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { FeatureList } from './FeatureList';

/** The options within another page, whose header and way back are its own. */
export const DebugFeatures = () => (
  <ScrollView contentContainerStyle={styles.content}>
    <FeatureList />
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
