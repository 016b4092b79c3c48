import { fromBase64, toBase64 } from '@/core/utility/base64';

/**
 * Some services send and expect values as the Base64 of their JSON. This isn't encryption, in spite of the names. The
 * local marketplace uses this module, too.
 */
export const PayloadCodec = {
  getEncryptedData: (value: unknown): string => toBase64(JSON.stringify(value)),
  /** Throws if the text isn't the Base64 of some JSON. */
  getDecryptedData: <T = unknown>(text: string): T => JSON.parse(fromBase64(text)) as T,
};
