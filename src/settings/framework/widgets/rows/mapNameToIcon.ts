import {
  IcoAccountLinkingSettings,
  IcoAlarmsSettings,
  IcoBluetooth,
  IcoHealthDataSettings,
  IcoNotificationsSettings,
  IcoProfileSettings,
  IcoQzvBrand,
  IcoRosselBrand,
  IcoSayra,
  IcoToneSettings,
  IcoWellnessObjectivesSettings,
  type Picture,
} from '#ui/icons';

const iconsByName = new Map<string | undefined, Picture>(
  Object.entries({
    IcoNotificationsSettings,
    IcoWellnessObjectivesSettings,
    IcoToneSettings,
    IcoProfileSettings,
    IcoBluetooth,
    IcoAccountLinkingSettings,
    IcoSayra,
    IcoHealthDataSettings,
    RosselSettings: IcoRosselBrand,
    QzvSettings: IcoQzvBrand,
    AlarmsSettings: IcoAlarmsSettings,
  }),
);

export function mapNameToIcon({ iconName }: { iconName?: string }): Picture | undefined {
  return iconsByName.get(iconName);
}
