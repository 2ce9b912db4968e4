import { LOGD, onHost } from './host';

// biome-ignore lint/suspicious/noExplicitAny: answers are the services' own
type Answer = any;

/** Requests of the pet framework. They go through a mini-game host; inside the phone's app nothing is sent. */
export const HttpUtil = {
  /** Answers with a status other than 200 are dropped. */
  httpGet(
    { url }: { url: string },
    onSuccess?: (data: Answer) => void,
    onFail?: (failure: Answer) => void,
  ): void {
    onHost('HttpUtil.httpGet', (host) => {
      LOGD('xq.HttpUtil.httpGet', `url:${url}`);
      host.request({
        url,
        method: 'GET',
        success({ statusCode, data }) {
          if (statusCode !== 200) {
            LOGD('xq.HttpUtil.httpGet', `statusCode:${statusCode}`);
            return;
          }
          LOGD('xq.HttpUtil.httpGet', `res:${JSON.stringify(data)}`);
          onSuccess?.(data);
        },
        fail(failure) {
          LOGD('xq.HttpUtil.httpGet', `failed:${url}`);
          onFail?.(failure);
        },
      });
    });
  },

  httpPost({ url, postData, header }: { url: string; postData: string; header: string[] }): void {
    onHost('HttpUtil.httpPost', (host) => {
      host.request({
        url,
        data: postData,
        header,
        method: 'POST',
        dataType: 'json',
        success: ({ statusCode, data }) =>
          LOGD('xq.HttpUtil.httpPost', data?.['/api/bilog5/clientlog'] === 'ok' ? 'ok' : `${statusCode}`),
        fail: () => LOGD('xq.HttpUtil.httpPost', `failed:${url}`),
      });
    });
  },
};
