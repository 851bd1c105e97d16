/** Stands in for the networking gate, which is still being written. */
export function performWithNetworkingStatusCheck(action: () => void, _options?: {ignoreVisibility?: boolean}): void {
  action();
}
