import { Pressable } from 'react-native';

import { getString } from '../strings';
import { frameStyles } from './look';
import { PlayCircle } from './PlayCircle';

interface PlayCoverProps {
  /** The film's title. The screen reader says it with the effect of a press. */
  title: string;
  isPaused?: boolean;
  onPress: () => void;
}

/** A button that covers a whole film without controls, or its still picture. */
export const PlayCover = ({ title, isPaused = true, onPress }: PlayCoverProps) => (
  <Pressable
    role="button"
    aria-label={getString(isPaused ? 'play_title' : 'pause_title', { title })}
    onPress={onPress}
    style={frameStyles.centered}
  >
    {isPaused && <PlayCircle />}
  </Pressable>
);
