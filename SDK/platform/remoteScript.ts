import { scriptHost } from '#deployment';

/** Runs one script on this page, if its content is the one that the settings' digest tells of. */
function addScript(url: string): Promise<HTMLScriptElement> {
  const digest = scriptHost.digests[url.replace(scriptHost.address, '')];
  return new Promise((resolve, reject) => {
    // An empty digest would let the browser run anything.
    if (!digest) return reject(new Error(`no digest for ${url}`));
    const script = document.createElement('script');
    script.integrity = digest;
    script.crossOrigin = 'anonymous';
    script.onload = () => resolve(script);
    script.onerror = reject;
    script.src = url;
    document.head.append(script);
  });
}

/** Loads a script in up to `maxRetries` attempts with growing pauses. Settles either way. */
export async function loadRemoteScriptWithAsync(
  url: string,
  maxRetries = 3,
  baseDelay = 1000,
): Promise<void> {
  for (let attempt = 1; attempt <= maxRetries; attempt++) {
    try {
      await addScript(url);
      console.log('脚本加载成功');
      return;
    } catch {
      const pause = baseDelay * 2 ** (attempt - 1);
      console.error(`脚本加载失败，${pause}ms 后第 ${attempt}/${maxRetries} 次重试`, url);
      if (attempt < maxRetries) await new Promise((done) => setTimeout(done, pause));
    }
  }
}

/** The same in one attempt. */
export async function loadRemoteScript(
  url: string,
  callback?: (script: HTMLScriptElement) => void,
): Promise<void> {
  try {
    const script = await addScript(url);
    console.log('脚本加载成功');
    callback?.(script);
  } catch {
    console.error('脚本加载失败，请检查链接是否正确或网络是否正常', url);
  }
}
