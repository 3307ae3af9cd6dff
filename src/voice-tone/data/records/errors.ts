// The names are written out: a release bundle shortens those of classes.

class VbmError extends Error {
  override readonly name: string = 'VbmError';
}

export class NetworkNotReachableError extends VbmError {
  override readonly name = 'NetworkNotReachableError';
}

export class TimeoutGuardRejectionError extends VbmError {
  override readonly name = 'TimeoutGuardRejectionError';
}
