import { observable } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { deleteMedia, uploadMedia } from '@/api/endpoints/company';
import { STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { type PickedImage, pickImages } from '@/platform/imagePicker';
import { toastFailure } from '@/ui/failures';
import { signedImageUpload } from './signedImageUpload';

/** A photo of the office. */
export interface CompanyMedia {
  /** The service's; none until the photo is registered there. */
  id?: Id;
  url?: string;
  /** The picked photo as a data address, while it is uploaded. */
  base64?: string;
  isDeleted?: boolean;
}

export const MOST_PHOTOS = 10;

/** The photos of the office. */
export class OfficeGallery {
  gallery: CompanyMedia[] = [];
  /** Photos on their way. They go on after the screen has closed. */
  uploads = 0;

  constructor() {
    observeFields(this);
  }

  async addPhotos(): Promise<void> {
    const images = await pickImages({ several: true });
    const fitting = images.slice(0, Math.max(0, MOST_PHOTOS - this.gallery.length));
    if (fitting.length < images.length) showToast(`There is room for ${MOST_PHOTOS} photos`);
    await Promise.all(fitting.map((image) => this.#add(image)));
  }

  async #add(image: PickedImage): Promise<void> {
    const photo = observable<CompanyMedia>({ base64: `data:image/jpeg;base64,${image.data}` });
    this.gallery.push(photo);
    this.uploads++;
    await this.#send(image, photo);
    photo.base64 = undefined;
    this.uploads--;
  }

  async #send(image: PickedImage, photo: CompanyMedia): Promise<void> {
    const upload = await signedImageUpload(image);
    if (photo.isDeleted) return;
    if (upload.status === STATUS.ERROR) return toastFailure(upload.error);
    const registered = await callAPIs(
      uploadMedia(LoginModel.data.userId, { media_type: 1, media_url: upload.data, action_type: 'add' }),
    );
    photo.url = upload.data;
    if (registered.status === STATUS.ERROR) return toastFailure(registered.error);
    if (photo.isDeleted) {
      await this.#delete(registered.data.id);
      return;
    }
    photo.id = registered.data.id;
    showToast('Uploaded successfully');
  }

  #delete = (media_id: Id) => callAPIs(deleteMedia(LoginModel.data.userId, { media_id, action_type: 'delete' }));

  /** The photo goes at once. One that the service doesn't know yet won't get there. */
  async handleDeleteImage(id: Id | undefined, position: number): Promise<void> {
    const [photo] = this.gallery.splice(position, 1);
    if (photo) photo.isDeleted = true;
    if (id === undefined) return;
    const result = await this.#delete(id);
    if (result.status === STATUS.ERROR) toastFailure(result.error);
    else showToast('Successfully deleted Image');
  }
}
