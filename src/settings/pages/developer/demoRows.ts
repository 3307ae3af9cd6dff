import { isIOS } from '#native';
import { buildSettings } from '#platform/utilities';
import {
  BannerWidget,
  BottomSheetContentWidget,
  BridgeBehavior,
  ChainingBehavior,
  ConstantValueBehavior,
  CustomCallbackBehavior,
  DynamicTextExampleWidget,
  navigateBehavior,
  NavigationWidgetV2,
  SelectPropertyBehavior,
  SettingHeaderWidget,
  switchesOf,
  ToggleWidgetV2,
  type BehaviorPayload,
  type WidgetRecord,
} from '#settings/framework';
import { IcoAccountLinkingSettings, IcoNotificationsSettings, IcoSayra } from '#ui/icons';

const { RivuzeSvg } = BridgeBehavior.createPayload;
const { TEXT_CHILDREN_TYPE, withHelperBehavior } = BottomSheetContentWidget;

const select = (property: string, from: BehaviorPayload) =>
  SelectPropertyBehavior.createPayload().take(from).select(property);

function sheetWithItsRow() {
  return withHelperBehavior('demo_bottom_sheet', (visibility) => {
    const { visible, show, hide } = switchesOf(visibility);
    return {
      bottomSheetPayload: {
        visible,
        headline: 'Headline Text',
        children: { type: TEXT_CHILDREN_TYPE, text: 'Body text' },
        ctaButtonText: 'Continue',
        ctaButtonOnPress: hide,
        linkButtonText: 'Go to Quick Start Guide',
        linkButtonOnPress: ChainingBehavior.createPayload('asyncSeq')
          .then(hide)
          .then(navigateBehavior('BandGuide'))
          .final(),
        onCloseTouch: hide,
      },
      consumerWidgets: [
        NavigationWidgetV2.createPlacement({
          key: 'navigation_widget_toggle_1',
          name: 'ToggleBottomSheet',
          description: 'Toggle a bottom sheet',
          icon: RivuzeSvg(IcoAccountLinkingSettings),
          onPress: show,
        }),
      ],
    };
  });
}

export function generateNavSectionItemsPayload(): WidgetRecord[] {
  const sayraProfile = buildSettings.get(
    isIOS() ? 'sayraProfileAppLink' : 'sayraProfileWebAddress',
  );

  return [
    NavigationWidgetV2.createPlacement({
      key: 'navigation_widget_1',
      name: 'ItemWidget I',
      onPress: navigateBehavior('NotificationsPage'),
    }),
    NavigationWidgetV2.createPlacement({
      key: 'navigation_widget_2',
      name: 'ItemWidget II',
      description: 'Navigate to RosselBandGuide',
      icon: RivuzeSvg(IcoNotificationsSettings),
      onPress: navigateBehavior('BandGuide', { deviceName: 'rossel' }),
    }),
    NavigationWidgetV2.createPlacement({
      key: 'navigation_widget_sayra',
      name: 'ItemWidget III',
      description: 'Navigate to Sayra app',
      icon: RivuzeSvg(IcoSayra),
      onPress: CustomCallbackBehavior.createPayload('RivuzeSettingsShell', 'openURL').take(
        ConstantValueBehavior.createPayload.tuple(sayraProfile),
      ),
    }),
    ...sheetWithItsRow(),
  ];
}

export function bannerWithItsSheet(): WidgetRecord[] {
  return withHelperBehavior('demo_banner', (visibility) => {
    const { visible, show, hide } = switchesOf(visibility);
    return {
      bottomSheetPayload: {
        visible,
        headline: 'Fix this error',
        children: { type: TEXT_CHILDREN_TYPE, text: 'Just follow your intuition.' },
        ctaButtonText: 'Go back',
        ctaButtonOnPress: hide,
        linkButtonText: 'Also go back',
        linkButtonOnPress: hide,
        onCloseTouch: hide,
      },
      consumerWidgets: [
        BannerWidget.createPlacement({
          key: 'banner_widget_1',
          bodyText: 'This is the first banner.',
          onBannerPress: show,
        }),
      ],
    };
  });
}

export function dynamicRows(): WidgetRecord[] {
  const callback = CustomCallbackBehavior.createPayload;
  const profileData = callback('RivuzeShellPlatform', 'useUserProfileData').take();
  const wrist = select('rosselWrist', select('userProfile', profileData));

  return [
    SettingHeaderWidget.createPlacement({ key: 'section_header', title: 'Dynamic Behaviors' }),
    DynamicTextExampleWidget.createPlacement({
      key: 'behavior_1',
      text: callback('RivuzeSettingsShell', 'getProfileSex').take(),
    }),
    DynamicTextExampleWidget.createPlacement({
      key: 'behavior_2',
      text: callback('RivuzeSettingsShell', 'guardUndefinedString').take(wrist),
    }),
  ];
}

function delayed(shouldFail: boolean) {
  return CustomCallbackBehavior.createPayload('RivuzeSettingsShell', 'delayedPromise').take(
    ConstantValueBehavior.createPayload(shouldFail),
  );
}

export function toggleRows(): WidgetRecord[] {
  const [succeeds, fails] = [delayed(false), delayed(true)];

  return [
    ToggleWidgetV2.createPlacement({
      key: 'toggle_1',
      name: 'Toggle',
      description: 'Click the description to navigate.',
      initialValue: true,
      onPressDescription: navigateBehavior('NotificationsPage'),
      afterValueChange: succeeds,
    }),
    ToggleWidgetV2.createPlacement({
      key: 'toggle_2',
      name: 'DisabledToggle',
      description: "User won't be able to toggle the switch.",
      descriptionState: 'Error',
      disabled: true,
      afterValueChange: fails,
    }),
    ToggleWidgetV2.createPlacement({
      key: 'toggle_3',
      name: 'AlwaysRevertToggle',
      description:
        'The toggle will always revert after being updated.\n' +
        'Also the toggle has isFlexibleHeight enabled,\n' +
        "so the height is not fixed and text won't be wrapped.",
      isFlexibleHeight: true,
      afterValueChange: fails,
    }),
    ToggleWidgetV2.createPlacement({
      key: 'toggle_4',
      name: 'SpinBeforeToggle',
      description: 'The toggle will proceed after spining for a while.',
      onValueChange: succeeds,
      afterValueChange: succeeds,
    }),
  ];
}
