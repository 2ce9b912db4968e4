import { afterAll, afterEach } from 'vitest';
import { takePageErrors } from './pageErrors';

/** Set-up of every browser test. The engine catches what callbacks throw and goes on, so a test wouldn't notice by itself. */
function failOnPageErrors(): void {
  const errors = takePageErrors();
  if (errors.length) throw new Error(`Uncaught in the page:\n${[...new Set(errors)].join('\n')}`);
}

afterEach(failOnPageErrors);
afterAll(failOnPageErrors);
