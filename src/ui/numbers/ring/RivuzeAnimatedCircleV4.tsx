import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2 } from '#ui/tokens';

import { type CardColor, useCardColor } from './cardColor';
import { getAnimationConfigs, type ScoreAnimationConfig } from './ringAnimations';
import {
  getRingConfigFromType,
  getScoreToPercent,
  type RingType,
  type ScoreConfig,
} from './ringConfigs';
import { mapSizeConfig, type RingForm } from './ringSizes';
import { RingStrip } from './RingStrip';

export interface RivuzeAnimatedCircleV4Props {
  type: RingType;
  form: RingForm;
  innerRingScore: number;
  /** The score's bands. This and the next prop replace those of the type. */
  scoreConfigs?: readonly ScoreConfig[];
  scoreAnimationConfig?: ScoreAnimationConfig;
  /** The ring's size. By default, it fills the available width. */
  size?: number;
  /** An animation that is drawn over the ring once that has stopped. */
  scoreCelebrationAnimation?: ComponentType<{ score: number }>;
  /** A new value restarts the ring's animation from the beginning. */
  resetAnimationInvalidationKey?: unknown;
  /** The color behind the ring. By default, it's that of the surrounding `CardColorProvider`. */
  colorContext?: CardColor;
  renderContent?: () => ReactNode;
  children?: ReactNode;
}

/** Whether the strip has reached this score, and how often it was restarted. */
function useArrival(score: number, resetKey: unknown) {
  const [state, setState] = useState({ score, resetKey, restarts: 0, hasArrived: false });

  const isRestarted = !Object.is(state.resetKey, resetKey);
  if (isRestarted || !Object.is(state.score, score)) {
    const restarts = state.restarts + Number(isRestarted);
    setState({ score, resetKey, restarts, hasArrived: false });
  }
  return { ...state, arrive: () => setState((before) => ({ ...before, hasArrived: true })) };
}

/** A ring that fills up to a score, around its content. */
export function RivuzeAnimatedCircleV4(props: RivuzeAnimatedCircleV4Props) {
  const { type, innerRingScore: score, size, scoreCelebrationAnimation: Celebration } = props;
  const [width, setWidth] = useState(size ?? 0);
  const card = useCardColor();
  const { hasArrived, restarts, arrive } = useArrival(score, props.resetAnimationInvalidationKey);

  const configs = props.scoreConfigs ?? getRingConfigFromType(type);
  const diameter = 4 * Math.floor(width / 4);
  const { shadowStyle, ...strip } = mapSizeConfig(props.form, diameter);
  const isOnWhite = (props.colorContext ?? card.colorContext) === 'WHITE';
  const backgroundColor = configs[0]?.backgroundColor;

  return (
    <View
      style={[styles.container, size !== undefined && { width: size }]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {diameter > 0 && (
        <View style={[styles.ring, { width: diameter, height: diameter }]}>
          <View style={[styles.plate, isOnWhite && [shadowStyle, { backgroundColor }]]} />
          <RingStrip
            {...strip}
            key={restarts}
            bands={configs.slice(0, -1)}
            diameter={diameter}
            score={score}
            progress={getScoreToPercent(configs, score)}
            animation={props.scoreAnimationConfig ?? getAnimationConfigs(type, score)}
            onComplete={arrive}
          />
          <View style={styles.content}>{props.children ?? props.renderContent?.()}</View>
          {hasArrived && Celebration && (
            <View style={styles.celebration}>
              <Celebration score={score} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const filling = { position: 'absolute', inset: 0 } as const;

const styles = StyleSheet.create({
  container: { ...centred, alignSelf: 'center', width: '100%', maxWidth: '100%', aspectRatio: 1 },
  // The position is absolute, because the ring would otherwise keep its container too wide when
  // that gets narrower.
  ring: { position: 'absolute' },
  plate: {
    ...filling,
    borderRadius: '50%',
    // The border keeps an edge where no shadow is drawn.
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core200,
  },
  content: { ...filling, ...centred },
  celebration: { ...filling, pointerEvents: 'none' },
});
