/*
 * Holds small sample pages, each of which fills one of the page frames with fixed content:
 * scrolling, static, fixed, list, set-up, error, web and live pages. Several share the same rows
 * as filler. Their buttons mostly call back(), so they close a page only where a navigation stack
 * has something beneath it, as OpenPage provides. FailedPage is the one page with state of its
 * own.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Circle, Rect } from 'react-native-svg';

import { back } from '#core/navigation';
import { range } from '#platform/utilities';
import { RivuzeHeaderBackButton, RivuzeHeaderChild } from '#ui/headers';
import { ActivityPicture, importSvg } from '#ui/icons';
import {
  KeepScreenAliveView,
  type NetworkErrorType,
  PageMessage,
  RivuzeAccessoryRefreshControl,
  RivuzeBaseWebView,
  RivuzeBasicErrorPage,
  RivuzeChildPageContainer,
  RivuzeDeregistrationPage,
  RivuzeFullPageErrorMessage,
  RivuzeLivePageContentWrapper,
  RivuzeNavigationScrollingChildPage,
  RivuzeOOBEScrollingPage,
  RivuzeRefreshControl,
  RivuzeScrollingPageList,
  RivuzeScrollingParentPage,
} from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeHeaderBackgroundStyle,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

/**
 * One element shared by several headers; that works because it is immutable and depends on no
 * page.
 */
const backButton = <RivuzeHeaderBackButton onPress={back} />;

/**
 * Numbers count from zero, so 0 reads "Workout 1".
 */
function Line({ number }: { number: number }) {
  return <RivuzeText style={styles.line}>Workout {number + 1}</RivuzeText>;
}

/**
 * Elements made once and reused by the scrolling pages, where they are rendered all together.
 */
const lines = range(0, 30).map((number) => <Line key={number} number={number} />);
/**
 * For the list frame the rows are descriptions, not elements: the component and its data stay
 * apart, so the list can create a row when it needs it. data must fit the props of Line.
 */
const entries = range(0, 1000).map((number) => ({
  key: `${number}`,
  component: Line,
  data: { number },
}));

export const ScrollingPage = () => (
  <RivuzeNavigationScrollingChildPage
    title="Activity"
    refreshControl={<RivuzeAccessoryRefreshControl />}
  >
    {lines}
  </RivuzeNavigationScrollingChildPage>
);

/**
 * Has the same rows as ScrollingPage, so that the header mode and the sub-header make the
 * difference.
 */
export const StaticPage = () => (
  <RivuzeNavigationScrollingChildPage title="Workouts" subHeader="This month" headerMode="Static">
    {lines}
  </RivuzeNavigationScrollingChildPage>
);

/**
 * No header button is passed here, so the card carries the way back. It comes first in the
 * content, next to the header that may overlap it.
 */
export const OverlapPage = () => (
  <RivuzeScrollingParentPage title="Settings" subHeader="" headerMode="Scrolling-Overlap">
    <View style={styles.card}>
      <RivuzeText style={rivuzeFontsV2.h4}>Orvel Band</RivuzeText>
      <RivuzeDefaultButton title="Close" onPress={back} />
    </View>
    {lines}
  </RivuzeScrollingParentPage>
);

/**
 * The middle style has flex: 1 and centres its content, so the picture stands in the middle of the
 * height that the container gives it.
 */
export const FixedPage = () => (
  <RivuzeChildPageContainer title="Fixed" headerLeft={backButton}>
    <View style={styles.middle}>
      <ActivityPicture />
    </View>
  </RivuzeChildPageContainer>
);

/**
 * bottomLoading stays on, so the list looks as if more were to come even after its last entry. The
 * header is given the shared background style, which EmptyListPage leaves out.
 */
export const ListPage = () => (
  <RivuzeScrollingPageList
    header={
      <RivuzeHeaderChild
        title="All workouts"
        headerLeft={backButton}
        style={rivuzeHeaderBackgroundStyle.container}
      />
    }
    listData={entries}
    refreshControl={<RivuzeRefreshControl />}
    bottomLoading
  />
);

/**
 * The field has no value or change handler, so it keeps the typed text itself and the text is gone
 * once the page closes. Continue only goes back.
 */
export const SetUpPage = () => (
  <RivuzeOOBEScrollingPage
    title="What's your name?"
    description="It stands on your home page, and nobody else sees it."
    footer={<RivuzeDefaultButton style="primary" title="Continue" onPress={back} />}
  >
    <TextInput aria-label="Name" placeholder="Name" style={styles.field} />
  </RivuzeOOBEScrollingPage>
);

/**
 * Walks through two failures: it first shows ConnectionError, after one "try again" GenericError,
 * and after a second one the rows.
 */
export function FailedPage() {
  // The errors still to come, with the one on screen first. slice(1) makes a new array, which
  // React needs to notice the change; an empty array means success.
  const [errors, setErrors] = useState<NetworkErrorType[]>(['ConnectionError', 'GenericError']);

  return (
    <RivuzeNavigationScrollingChildPage title="Activity">
      {errors.length === 0 ? (
        lines
      ) : (
        <RivuzeFullPageErrorMessage
          networkErrorType={errors[0]}
          onPressTryAgain={() => setErrors(errors.slice(1))}
        />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

/**
 * Used both as props and as list data, so a change here has to suit FirstVisitPage and
 * EmptyListPage alike.
 */
const firstVisit = {
  picture: ActivityPicture,
  title: 'No workouts yet',
  text: 'Workouts that your band notices will be here.',
  action: { title: 'Add workout', onPress: back },
  link: { text: 'Learn more', onPress: back },
};
/**
 * The list frame takes entries instead of children, so the message becomes its only entry. As a
 * constant outside the component it stays the same array at each render.
 */
const firstVisitAsEntry = [{ key: 'first', component: PageMessage, data: firstVisit }];

/** The content after the message begins below the screen. */
export const FirstVisitPage = () => (
  <RivuzeNavigationScrollingChildPage title="Workouts">
    <PageMessage {...firstVisit} />
    {lines}
  </RivuzeNavigationScrollingChildPage>
);

export const EmptyListPage = () => (
  <RivuzeScrollingPageList
    header={<RivuzeHeaderChild title="Workouts" headerLeft={backButton} />}
    listData={firstVisitAsEntry}
  />
);

/**
 * The action goes back like the other buttons; nobody is signed in by it.
 */
export const BasicErrorPage = () => (
  <RivuzeBasicErrorPage title="Signed out" description="Sign in to go on." onActionPress={back} />
);

export const HelpPage = () => (
  <RivuzeBaseWebView title="Help" source={{ uri: 'https://pages.simulated.test' }} />
);

/**
 * Differs from HelpPage only in its http scheme, to show how the web view answers an unencrypted
 * address.
 */
export const RefusedPage = () => (
  <RivuzeBaseWebView title="Help" source={{ uri: 'http://pages.simulated.test' }} />
);

/**
 * Gets two texts and no callback, so this page passes on no action that would remove a device.
 */
export const RemovingPage = () => (
  <RivuzeDeregistrationPage
    title="Remove device"
    contentText="Removing your band from your account"
  />
);

const Night = importSvg({
  width: 390,
  height: 844,
  // The circle's centre lies 56 below the drawing's lower edge, so only its cap shows: it peaks at
  // y = 900 - 300 = 600 and meets the sides at about y = 672.
  draw: () => (
    <>
      <Rect width={390} height={844} fill={rivuzeColorsV2.space500} />
      <Circle cx={195} cy={900} r={300} fill={rivuzeColorsV2.space460} />
    </>
  ),
});

/**
 * Close is placed in the content itself, since no header is passed to this wrapper.
 */
export const LivePage = () => (
  <RivuzeLivePageContentWrapper backgroundImage={Night} fullpage>
    <RivuzeText style={styles.live}>72</RivuzeText>
    <RivuzeDefaultButton title="Close" onPress={back} />
    <KeepScreenAliveView />
  </RivuzeLivePageContentWrapper>
);

const styles = StyleSheet.create({
  line: {
    ...rivuzeFontsV2.medium,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
  },
  card: {
    ...rivuzeShadowsV2.shadow200,
    gap: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginVertical: rivuzeSpacing.small,
    padding: rivuzeSpacing.insideGutter,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  field: {
    ...rivuzeFontsV2.medium,
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.insideGutter,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core500,
    borderRadius: cornerRadius,
  },
  live: {
    ...rivuzeFontsV2.numberLive,
    marginBottom: rivuzeSpacing.medium,
    color: rivuzeColorsV2.lightText,
  },
});
