/*
 * Shows single banners, a failure banner and a list of posted banners. The single ones are drawn
 * directly from their props, and their handlers lead to one common toast. The list works
 * differently: the buttons above it submit banners through bannerApi, and the list picks up what
 * was submitted for its slot.
 */
import { View } from 'react-native';

import { bannerApi, FailureBanner, RivuzeBanner, RivuzeBannerList } from '#ui/banners';
import { IcoBluetooth, IcoInfo } from '#ui/icons';
import { RivuzeLinkButton, RivuzeSecondaryButton } from '#ui/second-generation';
import { toastApi } from '#ui/toasts';

import { Example, Row, Section } from '../parts';

/**
 * Links post with RivuzeBannerList: both must name the same slot, or posted banners would not
 * reach this list.
 */
const SLOT = 'Gallery';

/**
 * Gives visible proof that a press arrived. The toastID is the same for each press, so repeated
 * presses refer to one toast.
 */
function answer() {
  toastApi.showToast({
    toastID: 'pressed',
    toastCategory: 'gallery',
    toastType: 'default',
    text: 'Pressed',
  });
}

/**
 * The channel also serves as the banner's ID, so pressing "Post a tip" twice submits the ID 'Tips'
 * twice, not two different banners. The channel should be one that channelRenderOrder lists, where
 * 'Errors' stands before 'Tips'.
 */
function post(channel: string, bodyText: string) {
  bannerApi.submitBanner({ bannerID: channel, bodyText, actionIconType: 'dismiss' }, SLOT, channel);
}

export default function Banners() {
  // The View around the first three banners makes them a single child of Example, whose gap would
  // otherwise separate them. fullWidth lets them reach the screen's edges, while the banner
  // without outer padding stays within the section's margins.
  return (
    <>
      <Section title="RivuzeBanner">
        <Example fullWidth>
          <View>
            <RivuzeBanner bannerID="plain" bodyText="Your scale needs a new battery soon." />
            <RivuzeBanner
              bannerID="caret"
              bannerIcon={IcoBluetooth}
              bodyText="Problem with bluetooth connection"
              actionIconType="caret"
              onBannerPress={answer}
            />
            <RivuzeBanner
              bannerID="all"
              bannerIcon={IcoInfo}
              headerText="Your bedtime moved"
              bodyText="You fell asleep an hour later than usual this week."
              actionText1="See why"
              actionIconType="dismiss"
              onBannerPress={answer}
            />
          </View>
        </Example>
        <Example label="Without outer padding, and with a child">
          <RivuzeBanner
            bannerID="child"
            bodyText="Your band's microphones are off."
            overrideBorderPaddingContainerStyle="no-horozontal-padding"
          >
            <Row>
              <RivuzeLinkButton size="small" text="Learn more" onPress={answer} />
            </Row>
          </RivuzeBanner>
        </Example>
      </Section>

      <Section title="FailureBanner" note="Without a network it says only that.">
        <Example fullWidth>
          <FailureBanner
            bannerID="failure"
            text="Your alarms couldn't be loaded."
            onTryAgain={answer}
          />
        </Example>
      </Section>

      <Section title="RivuzeBannerList" note="Errors come first, whenever they were posted.">
        <Row>
          <RivuzeSecondaryButton
            size="small"
            title="Post a tip"
            onPress={() => post('Tips', 'Wear your band to bed tonight.')}
          />
          <RivuzeSecondaryButton
            size="small"
            title="Post an error"
            onPress={() => post('Errors', "Your band couldn't sync.")}
          />
        </Row>
        <Example fullWidth>
          <RivuzeBannerList bannerSlot={SLOT} channelRenderOrder={['Errors', 'Tips']} />
        </Example>
      </Section>
    </>
  );
}
