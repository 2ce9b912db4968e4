/** Adds a script to the page. Scripts run strictly in the order they were asked for. */
export function loadLib(url: string): void {
  const script = document.createElement('script');
  script.async = false;
  script.src = url;
  document.body.append(script);
}
