import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { calcCardSize } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { FullCorrectiveSet } from '../../base/records';
import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

/** Gives the size of a film in a card as wide as the window. */
function measureNextUpPlayer(windowWidth: number): { width: number; height: number } {
  const width = calcCardSize(windowWidth);
  return { width, height: Math.round((width * 9) / 16) };
}

interface BraskNextUpWidgetProps {
  windowWidth: number;
  set: FullCorrectiveSet;
  /** Renders the player, or something in its place, with the given size. */
  renderMediaPlayer: (size: { width: number; height: number }) => ReactNode;
  /** Content below the set's details. */
  children?: ReactNode;
}

/** Shows one of the next sets: its film, and what it's good for. */
export function BraskNextUpWidget(props: BraskNextUpWidgetProps) {
  const { windowWidth, set, renderMediaPlayer, children } = props;
  const player = measureNextUpPlayer(windowWidth);

  return (
    <View style={{ width: player.width }}>
      <View style={[styles.player, player]}>{renderMediaPlayer(player)}</View>
      <View style={styles.details}>
        <RivuzeText style={styles.label}>{getString('next_up_focus')}</RivuzeText>
        <RivuzeText role="heading" aria-level={3} style={styles.title}>
          {set.title}
        </RivuzeText>
        <RivuzeText style={styles.count}>
          {getString('next_up_exercises', { count: set.exercises.length })}
        </RivuzeText>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  player: { overflow: 'hidden', backgroundColor: rivuzeColorsV2.core300 },
  details: { padding: rivuzeSpacing.base },
  label: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.secondaryText },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  count: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
