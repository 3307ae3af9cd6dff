import { ScrollView, StyleSheet } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { FeatureList } from './FeatureList';

/** The developer's options as part of another page, which has its own header. */
export const DebugFeatures = () => (
  <ScrollView contentContainerStyle={styles.content}>
    <FeatureList />
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
