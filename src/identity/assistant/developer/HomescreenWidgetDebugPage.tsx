import { StyleSheet } from 'react-native';

import { WidgetView } from '#native/home-screen-widget';

import { DebugPage } from './DebugPage';

export default function HomescreenWidgetDebugPage() {
  return (
    <DebugPage title="Homescreen Widget Debug Page">
      <WidgetView style={styles.widget} />
    </DebugPage>
  );
}

const styles = StyleSheet.create({ widget: { flex: 1 } });
