/*
 * Shows the native home screen widget view inside the app, stretched over the space that the
 * developer page gives it.
 */
import { StyleSheet } from 'react-native';

import { WidgetView } from '#native/home-screen-widget';
import { RivuzeDeveloperPage } from '#ui/pages';

export default function HomescreenWidgetDebugPage() {
  return (
    <RivuzeDeveloperPage title="Homescreen Widget Debug Page">
      <WidgetView style={styles.widget} />
    </RivuzeDeveloperPage>
  );
}

const styles = StyleSheet.create({ widget: { flex: 1 } });
