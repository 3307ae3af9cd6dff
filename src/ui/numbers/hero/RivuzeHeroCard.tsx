import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { RivuzeHeroCardSecondaryContainer } from './RivuzeHeroCardSecondaryContainer';

type Place = 'Top' | 'Bottom' | 'Optional';

/**
 * Props for the three figures. Each has a `renderTopLockup`, `topLockupTitle`,
 * `disableTopLockupTapping`…
 */
type LockupProps = Partial<
  Record<`render${Place}Lockup`, () => ReactNode> &
    Record<`${Lowercase<Place>}LockupTitle`, string> &
    Record<`onPress${Place}Lockup`, () => void> &
    Record<`disable${Place}LockupTapping`, boolean>
>;

interface RivuzeHeroCardProps extends LockupProps {
  testID?: string;
  /** The subject. Tone is the only one that has no score so far. */
  type?: 'tone';
  /** The background. "Empty" leaves it out. */
  heroScoreBackgroundStyle?: 'Empty';
  displayOptionalLockup?: boolean;
  renderChildComponent: () => ReactNode;
}

const TITLES = {
  Top: 'topLockupTitle',
  Bottom: 'bottomLockupTitle',
  Optional: 'optionalLockupTitle',
} as const;

/** The top of a landing page without a score: up to three figures, with a summary below them. */
export function RivuzeHeroCard(props: RivuzeHeroCardProps) {
  function renderLockup(place: Place) {
    const render = props[`render${place}Lockup`];
    if (!render) return null;

    return (
      <View style={styles.lockup}>
        <RivuzeHeroCardSecondaryContainer
          edge="leading"
          contentTitle={props[TITLES[place]] ?? ''}
          disableContentTapping={props[`disable${place}LockupTapping`]}
          onPressContent={props[`onPress${place}Lockup`]}
        >
          {render()}
        </RivuzeHeroCardSecondaryContainer>
      </View>
    );
  }

  return (
    <View testID={props.testID} style={styles.card}>
      <View style={styles.lockups}>
        {renderLockup('Top')}
        {renderLockup('Bottom')}
        {props.displayOptionalLockup && renderLockup('Optional')}
      </View>
      <View>{props.renderChildComponent()}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.primaryBackground,
  },
  lockups: { flexDirection: 'row', gap: rivuzeSpacing.base },
  lockup: { flex: 1 },
});
