/**
 * Sends a request with fetch and hands the answer, read as JSON, text or bytes, to a callback.
 * Send decides where the fields travel, in the address or in the body, and passes on to SendPro,
 * which builds headers and body. From there one promise chain leads through the status check and
 * the reading to success or failure.
 */
type Answer = 'json' | 'text' | 'arraybuffer';
type Fields = Record<string, unknown>;
type OnSuccess = ((answer: never) => void) | null;
type OnFailed = ((error: unknown) => void) | null;

const TIMEOUT_MS = 10_000;
const JSON_HEADERS = ['Content-Type', 'application/json'];

const READ: Record<Answer, (response: Response) => Promise<unknown>> = {
  json: (response) => response.json(),
  text: (response) => response.text(),
  arraybuffer: (response) => response.arrayBuffer(),
};

async function request(url: string, init: RequestInit, answer: Answer): Promise<unknown> {
  // The signal covers reading the body too, so an answer that stalls halfway also ends as a
  // failure after ten seconds.
  const response = await fetch(url, { ...init, signal: AbortSignal.timeout(TIMEOUT_MS) });
  // fetch doesn't reject for a 404 or 500; without this check such an answer would reach
  // onSuccess.
  if (!response.ok) throw new Error(`the server answers ${response.status} for ${url}`);
  return READ[answer](response);
}

/** Small requests to a server; one of the two callbacks is called. Nothing is sent twice. */
export const ZNHttp = {
  enableDebug: false,

  /** `headers` are name, value, name, value… */
  SendPro(
    url: string,
    onSuccess: OnSuccess = null,
    onFailed: OnFailed = null,
    method: 'get' | 'post' = 'get',
    data: unknown = null,
    responseType: Answer = 'json',
    headers: readonly string[] = JSON_HEADERS,
  ): void {
    if (ZNHttp.enableDebug) console.log(url, data, method, responseType, headers);
    // Even places hold names: A, 1, B gives A the value 1 and B an empty one.
    const pairs = headers.flatMap((name, i) => (i % 2 === 0 ? [[name, headers[i + 1] ?? '']] : []));
    // fetch refuses a get that has a body. A post without data sends the text "null".
    const body = method === 'post' ? JSON.stringify(data) : undefined;
    // With both handlers in one then, an error thrown by onSuccess doesn't call onFailed as well.
    request(url, { method, headers: Object.fromEntries(pairs), body }, responseType).then(
      (answer) => onSuccess?.(answer as never),
      (error) => onFailed?.(error),
    );
  },

  /** To read, what is asked stands in the address; to write, all of it travels as JSON. */
  Send(
    url: string,
    onSuccess: OnSuccess = null,
    onFailed: OnFailed = null,
    isGet = false,
    data: Fields | null = null,
    responseType: Answer = 'text',
    headers: readonly string[] = JSON_HEADERS,
  ): void {
    const [address = '', query = ''] = url.split('?');
    // Splitting an empty query would give one empty part, and "a" would be asked as "a?".
    const asked = query ? query.split('&') : [];
    if (isGet) {
      const all = [...asked, ...Object.entries(data ?? {}).map(([key, value]) => `${key}=${value}`)];
      const whole = all.length > 0 ? `${address}?${all.join('&')}` : address;
      ZNHttp.SendPro(whole, onSuccess, onFailed, 'get', null, responseType, headers);
      return;
    }
    const fields = Object.fromEntries(asked.map((part) => part.split('=').slice(0, 2)));
    const body = asked.length > 0 ? { ...data, ...fields } : data;
    ZNHttp.SendPro(address, onSuccess, onFailed, 'post', body, responseType, headers);
  },
};
