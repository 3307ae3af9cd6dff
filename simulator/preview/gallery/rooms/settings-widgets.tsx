import { View } from 'react-native';

import {
  BannerWidget,
  BottomSheetContentWidget,
  BridgeBehavior,
  ConstantValueBehavior,
  CustomCallbackBehavior,
  DynamicTextExampleWidget,
  LocalSlot,
  NavigationWidget,
  NavigationWidgetV2,
  registerSettingsWidgets,
  SettingHeaderWidget,
  SettingSectionItemWidget,
  switchesOf,
  TextExampleWidget,
  ToggleWidget,
  ToggleWidgetV2,
  type ToggleHandlers,
  type WidgetRecord,
} from '#settings/framework';
import { IcoBluetooth, QzvSettings, RosselSettings } from '#ui/icons';

import { Example, Section } from '../parts';

registerSettingsWidgets();

const delayed = (fails: boolean) =>
  CustomCallbackBehavior.createPayload('RivuzeSettingsShell', 'delayedPromise').take(
    ConstantValueBehavior.createPayload(fails),
  );
const [succeeds, fails] = [delayed(false), delayed(true)];

const namedRows = [
  SettingHeaderWidget.createPlacement({ key: 'header', title: 'App settings' }),
  ...[
    { name: 'Notifications', description: '8 of 11 on', iconName: 'IcoNotificationsSettings' },
    { name: 'Content preferences', iconName: 'IcoWellnessObjectivesSettings', tagText: 'New' },
    { name: 'Your data', iconName: 'IcoHealthDataSettings' },
    { name: 'Partners', iconName: 'IcoAccountLinkingSettings' },
    { name: 'Sayra', iconName: 'IcoSayra' },
    { name: 'Alarms', description: 'Tomorrow at 6:30 AM', iconName: 'AlarmsSettings' },
    { name: 'Orvel Vistel', iconName: 'QzvSettings' },
    { name: 'Without an icon' },
  ].map((row) =>
    NavigationWidget.createPlacement({
      ...row,
      key: row.name,
      navigateTo: 'https://pages.simulated.test/',
    }),
  ),
  SettingSectionItemWidget.createPlacement({
    key: 'band',
    name: 'Orvel Band',
    description: 'A row that leads nowhere',
    isTagEnabled: true,
    tagText: 'Paired',
  }),
];

const rowsWithBehaviors = [
  { name: 'Orvel Band', icon: RosselSettings, iconContainerStyle: 'MediumSizeWithoutBackground' },
  { name: 'Orvel Vistel', icon: QzvSettings, iconContainerStyle: 'MediumSizeWithoutBackground' },
  { name: 'Heart rate broadcast', description: 'Off', icon: IcoBluetooth },
].map(({ icon, ...row }) =>
  NavigationWidgetV2.createPlacement({
    ...row,
    key: row.name,
    icon: BridgeBehavior.createPayload.RivuzeSvg(icon),
    onPress: succeeds,
  }),
);

const agreeingPage: ToggleHandlers = { beforeValueChange: () => true };

const togglesWithActions = [
  { name: 'Low battery', description: 'When your band has a day left', value: true },
  { name: 'Battery charged', value: false },
].map((row) => ToggleWidget.createPlacement({ ...row, key: row.name, toggleActions: [] }));

const togglesWithBehaviors = [
  { name: 'At once', description: 'Learn more', initialValue: true, onPressDescription: succeeds },
  { name: 'After a wait', onValueChange: succeeds },
  {
    name: 'Moves back',
    description: 'Its change is refused a second later.',
    afterValueChange: fails,
  },
  {
    name: 'Disabled',
    description: 'Your band is away.',
    descriptionState: 'Error',
    disabled: true,
  },
].map((row) =>
  ToggleWidgetV2.createPlacement({ afterValueChange: succeeds, ...row, key: row.name }),
);

const banners = BottomSheetContentWidget.withHelperBehavior('sheet', (visibility) => {
  const { visible, show, hide } = switchesOf(visibility);
  return {
    bottomSheetPayload: {
      visible,
      headline: 'Bring it back online',
      children: { type: 'text', text: 'Check that it is plugged in, and that your Wi-Fi works.' },
      ctaButtonText: 'Got it',
      ctaButtonOnPress: hide,
      linkButtonText: 'Not now',
      linkButtonOnPress: hide,
      onCloseTouch: hide,
    },
    consumerWidgets: [
      BannerWidget.createPlacement({
        key: 'offline',
        bodyText: 'Your Orvel Solvy is offline.',
        actionIconType: { type: 'caret' },
        onBannerPress: show,
      }),
      BannerWidget.createPlacement({
        key: 'unknown',
        headerText: 'No news from your device',
        bodyText: "We'll look again with the next sync.",
      }),
    ],
  };
});

const texts = [
  TextExampleWidget.createPlacement({ key: 'plain', text: 'A text from the payload' }),
  { ...TextExampleWidget.Id, payload: 'No JSON' },
  DynamicTextExampleWidget.createPlacement({
    key: 'dynamic',
    text: ConstantValueBehavior.createPayload('A text from a behaviour'),
  }),
];

function Slot({ widgets, fullWidth = true }: { widgets: WidgetRecord[]; fullWidth?: boolean }) {
  return (
    <Example fullWidth={fullWidth}>
      <View>
        <LocalSlot pageId="Gallery" slotName="Example" widgetList={widgets} />
      </View>
    </Example>
  );
}

export default function SettingsWidgets() {
  return (
    <>
      <Section title="Rows" note="SettingHeaderWidget, NavigationWidget, SettingSectionItemWidget">
        <Slot widgets={namedRows} />
      </Section>
      <Section title="NavigationWidgetV2">
        <Slot widgets={rowsWithBehaviors} />
      </Section>
      <Section title="ToggleWidget">
        <ToggleWidget.Context value={agreeingPage}>
          <Slot widgets={togglesWithActions} />
        </ToggleWidget.Context>
      </Section>
      <Section title="ToggleWidgetV2">
        <Slot widgets={togglesWithBehaviors} />
      </Section>
      <Section title="BannerWidget" note="The first opens a BottomSheetContentWidget.">
        <Slot widgets={banners} fullWidth={false} />
      </Section>
      <Section title="Texts" note="Between these two stands a broken one.">
        <Slot widgets={texts} />
      </Section>
    </>
  );
}
