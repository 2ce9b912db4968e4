/** Writes a record down, one value a line, four blanks deeper at each level. */
export function dumpTree(record: object, indent = ''): string {
  const lines = Object.entries(record).map(([key, value]) => {
    if (typeof value === 'object' && value !== null) {
      const [open, close] = Array.isArray(value) ? '[]' : '{}';
      const inner = dumpTree(value, `${indent}    `);
      return inner
        ? `${indent}${key} : ${open}\n${inner}${indent}${close}\n`
        : `${indent}${key} : ${open}${close}\n`;
    }
    return Array.isArray(record) ? `${indent}${value}\n` : `${indent}${key} : ${value}\n`;
  });
  return lines.join('');
}
