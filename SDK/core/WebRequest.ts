type WebReply =
  | { kind: 'reply'; status: number; text: string; bytes: ArrayBuffer }
  /** No answer came: the network failed. */
  | { kind: 'error'; error: unknown }
  | { kind: 'timeout' }
  /** The address has no host, because the setting for it is empty: nothing was sent. */
  | { kind: 'unsent' };

/** Anything that request headers can be written onto. */
export interface HeaderTarget {
  setRequestHeader(name: string, value: string): void;
}

/** The back end refuses a request by one of these bodies. */
export const isRefusal = (text: string): boolean => text === '-1' || text === '-2';

/** One request. Never rejects. */
export class WebRequest implements HeaderTarget {
  private readonly headers = new Headers();

  constructor(
    readonly method: string,
    readonly url: string,
    readonly timeout: number,
  ) {}

  setRequestHeader(name: string, value: string | number): void {
    // A header carries plain characters only; the back end reads the others from this form, as in JSON.
    const plain = String(value).replace(
      /[^\x20-\x7e]/g,
      (c) => `\\u${c.charCodeAt(0).toString(16).padStart(4, '0')}`,
    );
    this.headers.set(name, plain);
  }

  async send(body?: string): Promise<WebReply> {
    if (!/^https?:\/\//.test(this.url)) return { kind: 'unsent' };
    const signal = AbortSignal.timeout(this.timeout);
    try {
      const response = await fetch(this.url, {
        method: this.method,
        headers: this.headers,
        body,
        signal,
      });
      const bytes = await response.arrayBuffer();
      return { kind: 'reply', status: response.status, text: new TextDecoder().decode(bytes), bytes };
    } catch (error) {
      return signal.aborted ? { kind: 'timeout' } : { kind: 'error', error };
    }
  }
}
