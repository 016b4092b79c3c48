/*
 * Checks what `hitSignedUrl` hands to the native networking layer on a phone, by reading the
 * arguments of the first recorded `sendRequest` call.
 */
import { hitSignedUrl } from './company';

// Runs React Native's own request code for phones, with a mock in place of its native module.
const mockSend = jest.fn();
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({
  default: { addListener: () => ({ remove: () => {} }), sendRequest: (...request: unknown[]) => mockSend(...request) },
}));
jest.mock('@/platform/sendHttp', () => {
  // Set before the Android sender loads, so that even a reference taken at load time is to React
  // Native's class.
  globalThis.XMLHttpRequest = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default;
  return jest.requireActual('@/platform/sendHttp.android');
});

test('a phone uploads a file by its address, with the headers that a browser sends', () => {
  const file = { uri: 'file:///cache/photo.jpg' };
  void hitSignedUrl('https://files.example/photo.jpg?signature=a%2Fb', file);
  const [method, , url, headers, body] = mockSend.mock.calls[0]!;
  // The `%2F` in the signature must arrive as it is: `/` or `%252F` would fail here.
  expect([method, url, body]).toEqual(['PUT', 'https://files.example/photo.jpg?signature=a%2Fb', file]);
  expect(headers).toMatchObject({
    'content-type': 'application/json',
    contenttype: 'image/jpeg',
    contentencoding: 'base64',
  });
  expect(headers).not.toHaveProperty('authorization');
});
