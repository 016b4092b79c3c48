/*
 * Asks the service for a signed address, sends the file there, and returns the error of whichever
 * request fails first.
 */
import { callAPIs } from '@/api/callAPIs';
import { hitSignedUrl, uploadOnS3 } from '@/api/endpoints/company';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import type { PickedImage } from '@/platform/interfaces';

/** Uploads an image and yields its permanent address. */
export async function signedImageUpload({ path, file }: PickedImage): Promise<ApiResult<string>> {
  // `a/b.jpg` gives `b.jpg`. Without a slash, -1 + 1 = 0 keeps the whole path.
  const asked = await callAPIs(uploadOnS3({ file: path.slice(path.lastIndexOf('/') + 1) }));
  if (asked.status === STATUS.ERROR) return asked;
  const { signedUrl } = asked.data;
  const sent = await callAPIs(hitSignedUrl(signedUrl, file));
  return sent.status === STATUS.ERROR ? sent : success(signedUrl.replace(/\?.*/, ''));
}
