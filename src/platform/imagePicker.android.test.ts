/*
 * Checks how the picker's three outcomes reach the caller: chosen pictures, a cancel and a
 * failure. Each result is queued for one call, so the order of the steps matters.
 */
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pickImages } from './imagePicker.android';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

test('a phone’s pictures are passed on by address, and one that Android can’t measure isn’t drawable', async () => {
  // The second picture has no name, so its address serves as the path, and its size of -1 makes it
  // not drawable.
  const assets = [
    { uri: 'file:///cache/1.jpeg', fileName: 'desk.jpg', width: 4000, height: 3000 },
    { uri: 'file:///cache/2.jpeg', fileName: null, width: -1, height: -1 },
  ];
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ canceled: false, assets });
  const images = await pickImages({ several: true });
  expect(images).toMatchObject([
    { path: 'desk.jpg', uri: 'file:///cache/1.jpeg', file: { uri: 'file:///cache/1.jpeg' } },
    { path: 'file:///cache/2.jpeg' },
  ]);
  expect(await Promise.all(images.map((image) => image.isDrawable()))).toEqual([true, false]);

  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await pickImages()).toEqual([]);

  // The library yields nothing if the phone is full, or one of several pictures is still in the cloud.
  jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(new Error('Failed to read a file'));
  // A failure yields one picture that can't be drawn, which the caller can tell from the empty
  // list after a cancel.
  const unreadable = await pickImages({ several: true });
  expect(await Promise.all(unreadable.map((image) => image.isDrawable()))).toEqual([false]);
});
