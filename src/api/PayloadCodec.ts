/**
 * The text in which app and services wrap selected values: Base64 of the UTF-8 JSON text.
 * The local marketplace reads and writes it with this same module.
 */
const toBinary = (text: string) =>
  encodeURIComponent(text).replace(/%([0-9A-F]{2})/g, (_, hex: string) => String.fromCharCode(parseInt(hex, 16)));

const fromBinary = (binary: string) =>
  decodeURIComponent(binary.replace(/[^A-Za-z0-9]/g, (char) => `%${char.charCodeAt(0).toString(16).padStart(2, '0')}`));

export const PayloadCodec = {
  getEncryptedData: (value: unknown): string => btoa(toBinary(JSON.stringify(value))),
  /** Fails when the text is none of ours. */
  getDecryptedData: <T = unknown>(text: string): T => JSON.parse(fromBinary(atob(text))) as T,
};
