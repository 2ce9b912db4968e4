const COLOURS: Record<string, string> = { error: 'red', warning: 'yellow' };

/** Shows an engine message at the top of the page. Errors stay, everything else leaves after five seconds. */
export function showBanner(message: string, type: string): void {
  const ribbon = document.getElementById('ribbon')!;
  const update = () => {
    ribbon.style.display = ribbon.children.length ? 'block' : 'none';
  };
  const block = document.createElement('div');
  block.textContent = message;
  block.style.background = COLOURS[type] ?? '';
  ribbon.append(block);
  if (type !== 'error')
    setTimeout(() => {
      block.remove();
      update();
    }, 5000);
  update();
}
