import { observable } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { deleteMedia, type SavedMedia, uploadMedia } from '@/api/endpoints/company';
import { STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { addressOf, type PickedImage } from '@/platform/imagePicker';
import { toastFailure, toastUnsent } from '@/ui/failures';
import { kept } from './keeping';
import { pickPictures } from './pickPictures';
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
  /** Those that a loaded profile may not have yet. */
  #added: CompanyMedia[] = [];

  constructor() {
    observeFields(this);
  }

  /** Takes over the profile's photos, before those that are on their way there. */
  showPhotos(saved: readonly SavedMedia[] = []): void {
    this.#added = this.#added.filter(
      ({ isDeleted, url }) => !isDeleted && !saved.some((photo) => url !== undefined && photo.url === url),
    );
    this.gallery = [...saved, ...this.#added];
  }

  /** The next visit finds the others in the profile. */
  leavePhotos(): void {
    this.gallery = [];
    this.#added = this.#added.filter(({ base64 }) => base64 !== undefined);
  }

  async addPhotos(): Promise<void> {
    const images = await pickPictures({ several: true });
    const fitting = images.slice(0, Math.max(0, MOST_PHOTOS - this.gallery.length));
    if (fitting.length < images.length) showToast(`There is room for ${MOST_PHOTOS} photos`);
    await Promise.all(fitting.map((image) => this.#add(image)));
  }

  async #add(image: PickedImage): Promise<void> {
    const photo = observable<CompanyMedia>({ base64: addressOf(image) });
    this.gallery.push(photo);
    this.#added.push(photo);
    this.uploads++;
    await this.#send(image, photo);
    photo.base64 = undefined;
    this.uploads--;
  }

  async #send(image: PickedImage, photo: CompanyMedia): Promise<void> {
    const upload = await signedImageUpload(image);
    if (photo.isDeleted) return;
    if (upload.status === STATUS.ERROR) return toastFailure(upload.error);
    const media_url = (photo.url = upload.data);
    let id: Id | undefined;
    const registered = await kept(
      callAPIs(uploadMedia(LoginModel.data.userId, { media_type: 1, media_url, action_type: 'add' })),
      ({ media }) => {
        id = media?.find(({ url }) => url === media_url)?.id;
        return id !== undefined;
      },
    );
    if (registered.status === STATUS.ERROR) return toastUnsent(registered);
    id = registered.data?.id ?? id;
    if (photo.isDeleted) {
      if (id !== undefined) await this.#delete(id);
      return;
    }
    photo.id = id;
    showToast('Uploaded successfully');
  }

  #delete = (media_id: Id) =>
    kept(
      callAPIs(deleteMedia(LoginModel.data.userId, { media_id, action_type: 'delete' })),
      ({ media = [] }) => !media.some(({ id }) => id === media_id),
    );

  /** The photo goes at once, and comes back if it can't be deleted. One that the service doesn't know yet won't get there. */
  async handleDeleteImage(id: Id | undefined, position: number): Promise<void> {
    const { gallery } = this;
    const [photo] = gallery.splice(position, 1);
    if (photo) photo.isDeleted = true;
    if (id === undefined) return;
    const result = await this.#delete(id);
    if (result.status === STATUS.SUCCESS) {
      // The profile may have been loaded again before.
      this.gallery = this.gallery.filter((other) => other.id !== id);
      return showToast('Successfully deleted Image');
    }
    toastUnsent(result);
    if (!photo || gallery !== this.gallery) return;
    photo.isDeleted = false;
    gallery.splice(position, 0, photo);
  }
}
