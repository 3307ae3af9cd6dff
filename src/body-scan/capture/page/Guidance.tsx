import { StyleSheet, View } from 'react-native';

import { usePageInsets } from '#ui/pages';
import { ScrimDark } from '#ui/phone-level';
import { LiveRegion } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { renderLayeredGuidance } from '../views';
import { PoseOutline } from './PoseOutline';

interface GuidanceProps {
  text: string;
  showsPose?: boolean;
}

/** Tells the person in front of the camera what to do, over its picture. */
export function Guidance({ text, showsPose = false }: GuidanceProps) {
  const { top, bottom } = usePageInsets();

  return (
    <LiveRegion role="status" style={StyleSheet.absoluteFill}>
      <View style={StyleSheet.absoluteFill}>
        <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      <View style={[styles.content, { paddingTop: top, paddingBottom: bottom }]}>
        {renderLayeredGuidance(text, showsPose ? [<PoseOutline key="pose" />] : [])}
      </View>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  content: { ...StyleSheet.absoluteFill, paddingHorizontal: rivuzeSpacing.medium },
});
