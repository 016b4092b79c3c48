import { fromBase64, toBase64 } from '@/core/utility/base64';

/**
 * The text in which app and services wrap selected values: Base64 of the JSON text. The local
 * marketplace reads and writes it with this same module.
 */
export const PayloadCodec = {
  getEncryptedData: (value: unknown): string => toBase64(JSON.stringify(value)),
  /** Fails when the text is none of ours. */
  getDecryptedData: <T = unknown>(text: string): T => JSON.parse(fromBase64(text)) as T,
};
