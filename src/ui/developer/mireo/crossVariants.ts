/** Combines each variant with each size, with names such as "primary-sm". */
export function crossVariants<const Variant extends string, const Size extends string>(
  variants: readonly Variant[],
  sizes: readonly Size[],
) {
  return variants.flatMap((variant) =>
    sizes.map((size) => [`${variant}-${size}`, { variant, size }] as const),
  );
}
