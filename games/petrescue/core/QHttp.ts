import { AD_CONFIG } from '../data/adConfig';

/** What came of a request: 200 with the game's configuration, or 500 with the reason. */
export type QHttpAnswer = { state: 200; data: typeof AD_CONFIG } | { state: 500; msg: unknown };
type Callback = (answer: QHttpAnswer) => void;

/** Asks for the game's configuration. That an answer comes is all that counts: the configuration itself is fixed. */
export class QHttp {
  private static own: QHttp | null = null;
  static get instance(): QHttp {
    QHttp.own ??= new QHttp();
    return QHttp.own;
  }

  get(url: string, caller: object, callback: Callback): this {
    void this.send(url, {}, caller, callback);
    return this;
  }

  post(url: string, data: BodyInit, contentType: string | null, caller: object, callback: Callback): this {
    const headers: HeadersInit = contentType ? { 'content-type': contentType } : {};
    void this.send(url, { method: 'POST', body: data, headers }, caller, callback);
    return this;
  }

  private async send(url: string, options: RequestInit, caller: object, callback: Callback): Promise<void> {
    const answer = await fetch(url, options).then(
      ({ ok, status }): QHttpAnswer =>
        ok ? { state: 200, data: { ...AD_CONFIG } } : { state: 500, msg: `the server answers ${status}` },
      (msg: unknown): QHttpAnswer => ({ state: 500, msg }),
    );
    callback.call(caller, answer);
  }
}
