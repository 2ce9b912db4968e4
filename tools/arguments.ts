import { type ParseArgsConfig, parseArgs } from 'node:util';

/** What whoever typed the command can mend: `run.mjs` prints the message, without a trace. */
export class UsageError extends Error {
  override name = 'UsageError';
}

/**
 * Splits `ball --out /tmp/x --no-content` into words and options. `known` lists the options: a "string" wants a value, a
 * "boolean" none. Anything else is refused.
 */
export function readArguments<const Known extends NonNullable<ParseArgsConfig['options']>>(known: Known) {
  try {
    const { positionals, values } = parseArgs({ options: known, allowPositionals: true });
    return { words: positionals, options: values };
  } catch (error) {
    throw new UsageError((error as Error).message);
  }
}
