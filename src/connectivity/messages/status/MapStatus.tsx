import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { StyleSheet, View } from 'react-native';

import type { Accessory } from '#connectivity/accessory';
import { wrapSvgWithColor, type Icon } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MapInstructions } from '../instructions/MapInstructions';
import { getString, type StringKey } from '../strings';
import { useMapConnectionStatus } from './useMapConnectionStatus';

const IcoGranted = wrapSvgWithColor(CircleCheck, rivuzeColorsV2.brand600);
const IcoNeeded = wrapSvgWithColor(CircleAlert, rivuzeColorsV2.brand700);

function Statement({ icon: Symbol, text }: { icon: Icon; text: StringKey }) {
  return (
    <LiveRegion role="status" style={styles.statement}>
      <Symbol />
      <RivuzeText style={styles.statementText}>{getString(text)}</RivuzeText>
    </LiveRegion>
  );
}

function Access({ accessory }: { accessory: Accessory }) {
  const status = useMapConnectionStatus(accessory);

  if (status === 'Loading') {
    return (
      <View style={styles.loading}>
        <RivuzeActivityIndicator style={styles.spinner} />
        <RivuzeText style={styles.footer}>
          {getString('settings_text_messages_loading_footer_text')}
        </RivuzeText>
      </View>
    );
  }

  if (status === 'Connected') {
    return <Statement icon={IcoGranted} text="settings_text_messages_map_connected" />;
  }

  const text =
    status === 'Disconnected'
      ? 'settings_text_messages_map_permission_needed'
      : 'settings_text_messages_map_unknown';
  return (
    <View style={styles.needed}>
      <Statement icon={IcoNeeded} text={text} />
      <MapInstructions />
    </View>
  );
}

/**
 * Shows whether the connected band may read the phone's messages, and if not, how to allow it. Only
 * the band knows, so it's asked again at each connection.
 */
export function MapStatus({ accessory }: { accessory?: Accessory | null }) {
  if (accessory) return <Access accessory={accessory} />;
  return <Statement icon={IcoNeeded} text="settings_text_messages_map_away" />;
}

const styles = StyleSheet.create({
  loading: { gap: rivuzeSpacing.base, paddingTop: rivuzeSpacing.large },
  spinner: { width: '40%' },
  footer: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.secondaryText, textAlign: 'center' },
  statement: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  statementText: { ...rivuzeFontsV2.h4, flexShrink: 1, color: rivuzeColorsV2.brandText },
  needed: { gap: rivuzeSpacing.base },
});
