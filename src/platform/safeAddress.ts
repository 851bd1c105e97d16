/** Texts that users wrote become links: an address that runs a script or shows a local file is no link. */
export function isSafeAddress(address: string): boolean {
  return (
    /^\s*[a-z][a-z0-9+.-]*:/i.test(address) &&
    !/^\s*(javascript|data|vbscript|file|content|blob|intent):/i.test(address)
  );
}
