/** Uncaught errors of all open pages. `test/failOnPageErrors.ts` fails the running test when there are any. */
const uncaught: string[] = [];
const expected: RegExp[] = [];

export function notePageError(error: string): void {
  uncaught.push(error);
}

/** For a test that provokes uncaught errors: those that match don't fail it. Holds until the test ends. */
export function expectPageErrors(pattern: RegExp): void {
  expected.push(pattern);
}

/** Returns the errors that no test expected, and starts both lists anew. */
export function takePageErrors(): string[] {
  const patterns = expected.splice(0);
  return uncaught.splice(0).filter((error) => !patterns.some((pattern) => pattern.test(error)));
}
