import type { SDK_Default } from './SDK_Default';

/**
 * The SDK object, which `ZNSDK` creates. It has a module of its own because the screens' base class reads it, and `ZNSDK`
 * imports the web adapter, whose fake ads derive from that class.
 */
export const current: { sdk: SDK_Default | null } = { sdk: null };
