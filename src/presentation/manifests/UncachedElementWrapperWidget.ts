import type { ReactElement } from 'react';

import { type Core, type RecordIdentifier, Widget } from '#presentation/schema';

// The name is a text, as release bundles rename classes.
const FAMILY = { namespace: 'Local', name: 'UncachedElementWrapperWidget' };

abstract class UncachedElementWrapperWidget extends Widget {
  constructor(version: number) {
    super(FAMILY.namespace, FAMILY.name, version);
  }
}

interface Fields {
  wrappedComponent: ReactElement;
  identifiableTrait?: Core.IdentifiableTraitV4;
  analyticsDataTrait?:
    | Core.AnalyticsDataTraitV5
    | Core.AnalyticsDataTraitV6
    | Core.AnalyticsDataTraitV7;
}

/** Lets an inline strategy place an element in a slot. It's never serialized or cached. */
export class UncachedElementWrapperWidgetV1 extends UncachedElementWrapperWidget {
  static readonly identifier: RecordIdentifier = { ...FAMILY, version: 1 };

  readonly wrappedComponent: ReactElement;
  readonly identifiableTrait: Fields['identifiableTrait'];
  readonly analyticsDataTrait: Fields['analyticsDataTrait'];

  constructor({ wrappedComponent, identifiableTrait, analyticsDataTrait }: Fields) {
    super(UncachedElementWrapperWidgetV1.identifier.version);
    this.wrappedComponent = wrappedComponent;
    this.identifiableTrait = identifiableTrait;
    this.analyticsDataTrait = analyticsDataTrait;
  }
}
