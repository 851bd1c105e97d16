/**
 * Reads JSON from an address without the app's headers: for other people's services, and for addresses that hold a
 * token, since nothing is logged. Gives nothing for an unusable status; rejects without connection or JSON.
 */
export async function plainGet<Body>(address: string): Promise<Body | undefined> {
  const reply = await fetch(address, {credentials: 'omit'});
  return reply.status >= 200 && reply.status < 400 ? ((await reply.json()) as Body) : undefined;
}
