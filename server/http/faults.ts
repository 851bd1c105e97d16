import {type MiddlewareHandler} from 'hono';

export interface Fault {
  /** Part of "METHOD /path" of the requests that it befalls. */
  match: string;
  /** Spares the pictures that are being loaded from the folder of an upload. */
  method?: string;
  /** Answered in place of the reply. */
  status?: number;
  /** Milliseconds before the reply. */
  delay?: number;
  /** The connection breaks off in the middle of the reply. */
  cut?: boolean;
  /** How many requests it befalls, 1 when absent. */
  times?: number;
}

/** The first half of a reply, after which the connection breaks. */
async function halfOf(reply: Response): Promise<Response> {
  const bytes = new Uint8Array(await reply.arrayBuffer());
  const headers = new Headers(reply.headers);
  headers.set('Content-Length', String(bytes.length));
  let isSent = false;
  // One step for each reading: browsers send a request again by themselves when nothing of its reply has arrived.
  const step = async (controller: ReadableStreamDefaultController<Uint8Array>) => {
    if (!isSent) {
      isSent = true;
      return controller.enqueue(bytes.subarray(0, Math.ceil(bytes.length / 2)));
    }
    await new Promise(resolve => setTimeout(resolve, 50));
    controller.error(new Error('cut off on purpose'));
  };
  const stream = new ReadableStream({pull: step}, {highWaterMark: 0});
  return new Response(stream, {status: reply.status, headers});
}

/** Faults that tests order for the next requests, to see what the app makes of them. */
export class Faults {
  private waiting: Fault[] = [];

  add(fault: Fault): void {
    this.waiting.push({...fault, times: fault.times ?? 1});
  }

  clear(): void {
    this.waiting = [];
  }

  private next(request: string): Fault | undefined {
    const fault = this.waiting.find(({match, method = ''}) => request.startsWith(method) && request.includes(match));
    if (fault?.times && --fault.times <= 0) this.waiting = this.waiting.filter(other => other !== fault);
    return fault;
  }

  readonly middleware: MiddlewareHandler = async (c, next) => {
    const isPreflight = c.req.method === 'OPTIONS';
    const fault =
      isPreflight || c.req.path.startsWith('/dev/') ? undefined : this.next(`${c.req.method} ${c.req.path}`);
    // A reply that is still to come does not keep the server from ending.
    if (fault?.delay) await new Promise(resolve => setTimeout(resolve, fault.delay).unref());
    if (fault?.status) {
      const error = {code: fault.status, message: 'a fault on purpose'};
      return new Response(JSON.stringify({error}), {
        status: fault.status,
        headers: {'Content-Type': 'application/json'},
      });
    }
    await next();
    if (fault?.cut) c.res = await halfOf(c.res);
    return undefined;
  };
}
