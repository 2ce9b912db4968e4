/** Files that the browser offers to keep: for tools. */

/** Until then the browser has surely read it. */
const READ_MS = 60_000;

function download(content: BlobPart, name: string): void {
  const href = URL.createObjectURL(new Blob([content]));
  Object.assign(document.createElement('a'), { href, download: name }).click();
  setTimeout(() => URL.revokeObjectURL(href), READ_MS);
}

export const Save = (json: unknown, name: string): void => download(JSON.stringify(json), name);

export const SaveArray = (array: ArrayBufferView<ArrayBuffer>, name: string): void => download(array, name);
