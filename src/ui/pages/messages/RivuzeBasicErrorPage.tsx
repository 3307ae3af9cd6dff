import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { inCapitals, platformLocalization } from '#ui/strings';

interface RivuzeBasicErrorPageProps {
  title: string;
  description?: string;
  /** The button's text. By default, it offers to sign in. */
  actionButtonText?: string;
  onActionPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The simplest error page. It uses neither tokens nor fonts, so that it works when everything else
 * fails.
 */
export function RivuzeBasicErrorPage(props: RivuzeBasicErrorPageProps) {
  const label =
    props.actionButtonText ??
    inCapitals(platformLocalization.getString('initial_flow_login_fallback_login_prompt'));

  return (
    <View style={[styles.page, props.style]}>
      <View style={[styles.half, styles.upper]}>
        <Text role="heading" style={styles.title}>
          {inCapitals(props.title)}
        </Text>
        <Text style={styles.text}>{props.description}</Text>
      </View>
      <View style={styles.half}>
        <Pressable role="button" onPress={() => props.onActionPress?.()} style={styles.button}>
          <Text style={styles.text}>{label}</Text>
        </Pressable>
        {props.children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 30, padding: 15 },
  half: { flex: 1, alignItems: 'center', gap: 15 },
  upper: { justifyContent: 'flex-end' },
  title: { fontSize: 22, color: 'black', textAlign: 'center' },
  text: { fontSize: 18, color: 'black', textAlign: 'center' },
  button: {
    paddingHorizontal: 30,
    paddingVertical: 15,
    borderRadius: 5,
    backgroundColor: '#CCCCCC',
  },
});
