/** Puts something into the head of an HTML text, which may have none. */
export function withHead(html: string, head: string): string {
  return /<head[^>]*>/i.test(html) ? html.replace(/<head[^>]*>/i, start => start + head) : head + html;
}
