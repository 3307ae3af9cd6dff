import { IcoRosselBrand } from '#ui/icons';
import { SettingSectionItem, type SettingSectionItemProps } from '#ui/lists';

export default function BandRow(props: SettingSectionItemProps) {
  return <SettingSectionItem {...props} icon={IcoRosselBrand} />;
}
