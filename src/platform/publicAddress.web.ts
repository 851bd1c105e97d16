/** The address of a file from the folder "public", wherever the app is served and whatever path its page has. */
export function publicAddress(name: string): string {
  const script = document.querySelector<HTMLScriptElement>('script[src*="/_expo/"]');
  const root = script ? `${script.src.split('/_expo/')[0]}/` : new URL('/', window.location.href);
  return new URL(name, root).href;
}
