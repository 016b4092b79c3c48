import { observable } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type Id, isSameId, quietly } from '@/api/endpoint';
import { deleteMedia, getCompanyProfileData, type SavedMedia, uploadMedia } from '@/api/endpoints/company';
import { STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { pickImages } from '@/platform/imagePicker';
import type { PickedImage } from '@/platform/interfaces';
import { createQueue } from '@/platform/queue';
import { toastFailure } from '@/ui/failures';
import { orFoundInProfile } from './saveProfile';
import { isPicture, letGo } from './pickedPictures';
import { signedImageUpload } from './signedImageUpload';

/** A photo of the office. */
export interface CompanyMedia {
  /** The photo's id at the service, once it is registered there. */
  id?: Id;
  url?: string;
  /** The file on this device. It is shown without waiting for a download. */
  picked?: PickedImage;
  isUploading?: boolean;
  isDeleted?: boolean;
}

export const MOST_PHOTOS = 10;

/** The photos of the office. */
export class OfficeGallery {
  gallery: CompanyMedia[] = [];
  /** Number of photos being uploaded. The uploads go on after the screen has closed. */
  uploads = 0;
  /** Photos added here, which a loaded profile may not contain yet. */
  #added: CompanyMedia[] = [];
  /** Uploads one photo at a time: on a slow line the first is done sooner, and a cheap phone needs less memory. */
  readonly #inTurn = createQueue();

  constructor() {
    observeFields(this);
  }

  /** Shows the profile's photos, followed by new ones that the profile doesn't contain yet. */
  showPhotos(saved: readonly SavedMedia[] = []): void {
    this.#keepAdded(
      ({ isDeleted, url }) => !isDeleted && !saved.some((photo) => url !== undefined && photo.url === url),
    );
    this.gallery = [...saved, ...this.#added];
  }

  /** Clears the gallery after a visit. Only photos still being uploaded are kept; the next visit loads the others. */
  leavePhotos(): void {
    this.gallery = [];
    this.#keepAdded(({ isUploading }) => isUploading);
  }

  #keepAdded(isKept: (photo: CompanyMedia) => boolean | undefined): void {
    for (const photo of this.#added) if (!isKept(photo)) letGo(photo.picked);
    this.#added = this.#added.filter(isKept);
  }

  async addPhotos(): Promise<void> {
    const images = await pickImages({ several: true });
    const excess = images.splice(Math.max(0, MOST_PHOTOS - this.gallery.length));
    excess.forEach(letGo);
    if (excess.length) showToast(AppStrings.room_for_ten_photos);
    await Promise.all(images.map((image) => this.#add(image)));
  }

  async #add(image: PickedImage): Promise<void> {
    const { userId } = LoginModel.data;
    const photo = observable<CompanyMedia>({ picked: image, isUploading: true });
    this.gallery.push(photo);
    this.#added.push(photo);
    this.uploads++;
    await this.#inTurn(async () => {
      // While the photo waited, it may have been deleted, or the employer may have signed out.
      if (photo.isDeleted || userId !== LoginModel.data.userId) return;
      if (await isPicture(image)) return this.#send(image, photo);
      photo.isDeleted = true;
      this.gallery = this.gallery.filter(({ isDeleted }) => !isDeleted);
    });
    photo.isUploading = false;
    this.uploads--;
    if (this.gallery.includes(photo)) return;
    letGo(image);
    photo.picked = undefined;
  }

  async #send(image: PickedImage, photo: CompanyMedia): Promise<void> {
    const upload = await signedImageUpload(image);
    if (photo.isDeleted) return;
    if (upload.status === STATUS.ERROR) return toastFailure(upload);
    const media_url = (photo.url = upload.data);
    let id: Id | undefined;
    const registered = await orFoundInProfile(
      callAPIs(uploadMedia(LoginModel.data.userId, { media_type: 1, media_url, action_type: 'add' })),
      ({ media }) => {
        id = media?.find(({ url }) => url === media_url)?.id;
        return id !== undefined;
      },
      'unclear',
    );
    if (registered.status === STATUS.ERROR) return toastFailure(registered, { notKnown: AppStrings.not_known_if_done });
    id = registered.data?.id ?? id;
    if (photo.isDeleted) {
      if (id !== undefined) await this.#delete(id);
      return;
    }
    photo.id = id;
    showToast('Uploaded successfully');
  }

  #delete = (media_id: Id) =>
    orFoundInProfile(
      callAPIs(deleteMedia(LoginModel.data.userId, { media_id, action_type: 'delete' })),
      ({ media = [] }) => !media.some(({ id }) => isSameId(id, media_id)),
    );

  /** The id of a photo whose registration got no answer. Undefined if the profile doesn't have the photo. */
  async #findId({ url, isUploading }: CompanyMedia): Promise<Id | undefined> {
    if (!url || isUploading) return undefined;
    const profile = await callAPIs(getCompanyProfileData(quietly.get));
    return profile.status === STATUS.SUCCESS ? profile.data.media?.find((photo) => photo.url === url)?.id : undefined;
  }

  /** Removes the photo at once, and shows it again if the service doesn't delete it. An upload under way is ended. */
  async handleDeleteImage(id: Id | undefined, position: number): Promise<void> {
    const { gallery } = this;
    const [photo] = gallery.splice(position, 1);
    if (photo) photo.isDeleted = true;
    if (photo && id === undefined) id = await this.#findId(photo);
    if (id === undefined) return;
    const result = await this.#delete(id);
    if (result.status === STATUS.SUCCESS) {
      // The profile may have been reloaded before the deletion, which has brought the photo back.
      this.gallery = this.gallery.filter((other) => !isSameId(other.id, id));
      return showToast('Successfully deleted Image');
    }
    toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    if (!photo || gallery !== this.gallery) return;
    photo.isDeleted = false;
    gallery.splice(position, 0, photo);
  }
}
