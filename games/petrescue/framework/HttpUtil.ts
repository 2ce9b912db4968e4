/** Requests of the pet framework. They belong to a mini-game host; inside the phone's app nothing is sent. */
export const HttpUtil = {
  httpPost(_url: string, _body: string): void {},
};
