/** Encodes the UTF-8 bytes of a text as Base64. */
export const toBase64 = (text: string): string =>
  btoa(encodeURIComponent(text).replace(/%([0-9A-F]{2})/g, (_, hex: string) => String.fromCharCode(parseInt(hex, 16))));

export const fromBase64 = (base64: string): string =>
  decodeURIComponent(
    atob(base64).replace(/[^A-Za-z0-9]/g, (char) => `%${char.charCodeAt(0).toString(16).padStart(2, '0')}`),
  );
