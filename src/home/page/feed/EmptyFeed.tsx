import { Circle, Path } from 'react-native-svg';

import { useNetworkStatus } from '#platform/utilities';
import { createPicture, pictureTones } from '#ui/icons';
import { PageMessage, RivuzeFullPageErrorMessage } from '#ui/pages';

import { getString } from '../strings';

/** A sun that comes up behind two hills. */
const MorningPicture = createPicture('band', ({ light, main }) => (
  <>
    <Circle cx={136} cy={84} r={28} fill={pictureTones.food.accent} />
    <Path d="M50.5 111.4q38-32 77.5-3 32-17 62.6-.2A74 74 0 0 1 50.5 111.4z" fill={light} />
    <Path d="M61 130.7q42-19 86 6 14-8 31.6-5.5A74 74 0 0 1 61 130.7z" fill={main} />
  </>
));

/** Shows in place of the cards when there are none. */
export function EmptyFeed({ onPressTryAgain }: { onPressTryAgain: () => void }) {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  // The bar with "Updates" would cover a button at the bottom of the screen.
  if (isOffline) {
    return <RivuzeFullPageErrorMessage pageSizeType="Small" onPressTryAgain={onPressTryAgain} />;
  }
  return (
    <PageMessage
      testID="empty-feed"
      picture={MorningPicture}
      title={getString('empty_feed_title')}
      text={getString('empty_feed_message')}
    />
  );
}
