interface Shadow {
  opacity: number;
  radius: number;
  /** How far below its view the shadow is. */
  drop: number;
}

export function shadowStyle(color: string, { opacity, radius, drop }: Shadow) {
  return {
    shadowColor: color,
    shadowOpacity: opacity,
    shadowRadius: radius,
    shadowOffset: { width: 0, height: drop },
  };
}
