export function clearLabDomainState() {
  return { type: 'CLEAR_LAB_DOMAIN_STATE' } as const;
}

export const labActionCreators = { clearLabDomainState };
