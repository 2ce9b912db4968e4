/** Copies a text by way of a hidden text field: web views rarely offer the clipboard itself. */
export async function copyToClipboard(text: string): Promise<void> {
  console.log('复制');
  const field = document.createElement('textarea');
  field.readOnly = true;
  field.value = text;
  Object.assign(field.style, { position: 'absolute', left: '-9999px', fontSize: '12pt' });
  const selection = document.getSelection();
  const selected = selection?.rangeCount ? selection.getRangeAt(0) : null;
  document.body.append(field);
  field.select();
  field.setSelectionRange(0, text.length);
  try {
    if (!document.execCommand('copy')) throw undefined;
  } finally {
    field.remove();
    if (selected) {
      selection?.removeAllRanges();
      selection?.addRange(selected);
    }
  }
}
