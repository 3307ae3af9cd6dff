/** Each variant in each size, named as in "primary-sm". */
export function crossVariants<const Variant extends string, const Size extends string>(
  variants: readonly Variant[],
  sizes: readonly Size[],
) {
  return variants.flatMap((variant) =>
    sizes.map((size) => [`${variant}-${size}`, { variant, size }] as const),
  );
}
