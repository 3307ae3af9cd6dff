import { SettingSectionItem, type SettingSectionItemProps } from '#ui/lists';

export default function NavigationRow(props: SettingSectionItemProps) {
  const { name, testID = name, tagText } = props;
  return <SettingSectionItem {...props} testID={testID} isTagEnabled={!!tagText} />;
}
