import { createCipheriv } from 'node:crypto';
import { expect, it, vi } from 'vitest';
import { decryptData } from './decryptData';

const key = Buffer.from('0123456789abcdef');
const iv = Buffer.from('fedcba9876543210');

function encrypted(text: string): string {
  const cipher = createCipheriv('aes-128-cbc', key, iv);
  return Buffer.concat([cipher.update(text), cipher.final()]).toString('base64');
}

it.each([
  ['what fits', encrypted('{"openGId":"群1"}'), key, { openGId: '群1' }],
  ['another key', encrypted('{"openGId":"群1"}'), iv, null],
  ['no JSON', encrypted('hello'), key, null],
  ['no Base64', '**', key, null],
])('opens %s', (_, data, secret, info) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(decryptData(data, iv.toString('base64'), secret.toString('base64'))).toEqual(info);
  expect(log).toHaveBeenCalledTimes(info ? 0 : 1);
  log.mockRestore();
});
