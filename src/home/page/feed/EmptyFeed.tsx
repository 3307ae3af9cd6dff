import { Circle, Path } from 'react-native-svg';

import { useNetworkStatus } from '#platform/utilities';
import { createPicture, NetworkOfflinePicture, pictureTones } from '#ui/icons';

import { EmptyMessage } from '../EmptyMessage';
import { getString } from '../strings';

/** The sun comes up behind two hills. */
const MorningPicture = createPicture('band', ({ light, main }) => (
  <>
    <Circle cx={136} cy={84} r={28} fill={pictureTones.food.accent} />
    <Path d="M50.5 111.4q38-32 77.5-3 32-17 62.6-.2A74 74 0 0 1 50.5 111.4z" fill={light} />
    <Path d="M61 130.7q42-19 86 6 14-8 31.6-5.5A74 74 0 0 1 61 130.7z" fill={main} />
  </>
));

/** In the place of the cards, when there are none. */
export function EmptyFeed() {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const picture = isOffline ? NetworkOfflinePicture : MorningPicture;
  const texts = isOffline ? 'offline_feed' : 'empty_feed';

  return (
    <EmptyMessage
      testID="empty-feed"
      picture={picture}
      title={getString(`${texts}_title`)}
      text={getString(`${texts}_message`)}
    />
  );
}
