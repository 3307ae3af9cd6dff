/** By name, what a treatment means. */
const FEATURES = {
  ShouldShowSleepEducationCards: {
    featureName: 'ShouldShowSleepEducationCards',
    treatments: { Show: 'T1', DontShow: 'C' },
  },
  DomainHubDomainPriority: {
    featureName: 'DomainHubDomainPriority',
    treatments: { NormalPriority: 'C', SleepHighPriority: 'T1' },
  },
  BiometricSkinTemperatureRender: {
    featureName: 'Sleep-Biometric-SkinTemperature-Render',
    treatments: { ShouldRender: 'C', ShouldNotRender: 'T1' },
  },
  HomeFeedDomainPriority: {
    featureName: 'HomeFeedDomainPriority',
    treatments: { NormalPriority: 'C', SleepHighPriority: 'T1' },
  },
} as const;

type Features = typeof FEATURES;
type FeatureName = keyof Features;
/**
 * The readable names, not the codes behind them: for ShouldShowSleepEducationCards it is 'Show' or
 * 'DontShow'. A value that belongs to another feature doesn't compile.
 */
type ValueOf<Name extends FeatureName> = keyof Features[Name]['treatments'];
type Values = { readonly [Name in FeatureName]?: ValueOf<Name> };

/** Not built yet: nobody has any of the treatments. */
export const SleepFgsClient = {
  // Resolves to false for 'ShouldRender' as well as for 'ShouldNotRender', so a caller mustn't
  // conclude from false that the opposite treatment applies.
  async hasTreatment<Name extends FeatureName>(_name: Name, _value: ValueOf<Name>) {
    return false;
  },

  async hasTreatments<Asked extends Values>(
    _values: Asked,
  ): Promise<Partial<Record<keyof Asked, boolean>>> {
    // No asked name gets an entry, which is why the result is Partial: a caller must read a
    // missing key as "not known to have it".
    return {};
  },

  /** Answers the function that stops it. */
  addFeatureListener<Name extends FeatureName>(
    _name: Name,
    _value: ValueOf<Name>,
    _callback: (hasTreatment: boolean) => void,
  ): () => void {
    // The callback is never called, so a caller needs a starting value of its own.
    return () => {};
  },

  useHasFeatureTreatment<Name extends FeatureName>(_name: Name, _value: ValueOf<Name>): boolean {
    return false;
  },
};
