/** Splits `ball --out /tmp/x --no-content` into words and options; an option without a value reads "yes". */
export function readArguments(args: string[]): { words: string[]; options: Record<string, string> } {
  const words: string[] = [];
  const options: Record<string, string> = {};
  for (let i = 0; i < args.length; i++) {
    if (!args[i].startsWith('--')) {
      words.push(args[i]);
      continue;
    }
    const [name, value] = args[i].slice(2).split('=');
    if (value !== undefined) options[name] = value;
    else if (name.startsWith('no-') || i + 1 === args.length || args[i + 1].startsWith('--'))
      options[name] = 'yes';
    else options[name] = args[++i];
  }
  return { words, options };
}
