/** A type in a library's native interface, as far as values are told apart by it. */
export interface Annotation {
  type: string;
  /** The name of a reserved type. */
  name?: string;
  options?: readonly (string | number)[];
  elementType?: Annotation;
  properties?: readonly Property[];
  typeAnnotation?: Annotation;
  types?: readonly Annotation[];
  /** The parameters of a function. */
  params?: readonly Property[];
  value?: unknown;
}

export interface Property {
  name: string;
  optional: boolean;
  typeAnnotation: Annotation;
}

const isNumber = (value: unknown) => typeof value === 'number' && Number.isFinite(value);
const isObject = (value: unknown) => typeof value === 'object' && value !== null;
const isEqual = (value: unknown, { value: expected }: Annotation) => value === expected;
const isOption = (value: unknown, { options = [] }: Annotation) =>
  options.some((option) => option === value);

const TESTS: Record<string, (value: unknown, annotation: Annotation) => boolean> = {
  BooleanTypeAnnotation: (value) => typeof value === 'boolean',
  StringTypeAnnotation: (value) => typeof value === 'string',
  NumberTypeAnnotation: isNumber,
  DoubleTypeAnnotation: isNumber,
  FloatTypeAnnotation: isNumber,
  Int32TypeAnnotation: Number.isInteger,
  StringEnumTypeAnnotation: isOption,
  Int32EnumTypeAnnotation: isOption,
  BooleanLiteralTypeAnnotation: isEqual,
  NumberLiteralTypeAnnotation: isEqual,
  StringLiteralTypeAnnotation: isEqual,
  GenericObjectTypeAnnotation: isObject,
  // Only native functions take type aliases, and they look into the object themselves.
  TypeAliasTypeAnnotation: isObject,
  FunctionTypeAnnotation: (value) => typeof value === 'function',
};

/** Colours reach the native side as numbers, or as objects that name one of the system's own. */
const RESERVED: Record<string, (value: unknown) => boolean> = {
  ColorPrimitive: (value) => isNumber(value) || isObject(value),
  DimensionPrimitive: (value) => isNumber(value) || typeof value === 'string',
};

/** Whether the native side takes that value where its interface asks for this type. */
export function fits(value: unknown, annotation: Annotation): boolean {
  const { type, name = '', elementType, properties = [], typeAnnotation, types = [] } = annotation;
  switch (type) {
    case 'NullableTypeAnnotation':
      return value === null || value === undefined || !typeAnnotation
        ? true
        : fits(value, typeAnnotation);
    case 'UnionTypeAnnotation':
      return types.length === 0 || types.some((one) => fits(value, one));
    case 'ArrayTypeAnnotation':
      return (
        Array.isArray(value) &&
        (!elementType || value.every((element) => fits(element, elementType)))
      );
    case 'ObjectTypeAnnotation':
      return isObject(value) && findUnfit(Object(value), properties) === undefined;
    case 'ReservedPropTypeAnnotation':
      return RESERVED[name]?.(value) ?? isObject(value);
    default:
      return TESTS[type]?.(value, annotation) ?? true;
  }
}

/** The first property that an object lacks, or has with a value of another type. */
export function findUnfit(
  object: Record<string, unknown>,
  properties: readonly Property[],
): Property | undefined {
  return properties.find(({ name, optional, typeAnnotation }) => {
    const value = object[name];
    // A missing value stands for the default.
    if (value === undefined || value === null) return !optional && value === undefined;
    return !fits(value, typeAnnotation);
  });
}

/** Describes a wrong value in words, for whoever gave it to the view or function. */
export function describeUnfit(taker: string, { name, typeAnnotation }: Property, value: unknown) {
  const type = typeAnnotation.type.replace('TypeAnnotation', '');
  return `${taker} got ${name}=${JSON.stringify(value)}, and takes: ${type}.`;
}
