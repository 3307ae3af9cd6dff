import { HomePageCardWrapperComponent } from '#home/cards';

import type { ListItem } from './ListItem';

/** An item of a carousel or a list, drawn through the card wrapper. */
export function ListItemCard({ item, position }: { item: ListItem; position: number }) {
  const { key, component, skeleton, data, slot, domain, registeredKey, instanceType } = item;

  return (
    <HomePageCardWrapperComponent
      component={component}
      skeleton={skeleton}
      data={data}
      metricMetadata={{ slot, domain, key: registeredKey, id: key, position, instanceType }}
    />
  );
}
