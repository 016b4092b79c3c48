import { observe } from 'mobx';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import type { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { pickImages } from '@/platform/imagePicker';
import type { PickedImage } from '@/platform/interfaces';
import { toastFailure } from '@/ui/failures';
import { type ProfileFields, saveProfileFields, takeEdited } from './saveProfile';
import { isPicture, letGo } from './pickedPictures';
import type { ProfilePage } from './ProfilePage';
import { signedImageUpload } from './signedImageUpload';

/** Name, description and logo of the company. */
export class BasicProfile {
  companyName = '';
  companyDescription = '';
  /** The logo's address. */
  profilePic = '';
  /** A logo that was picked and isn't saved yet. */
  profilePicBlob: PickedImage | undefined = undefined;
  isLogoUploading = false;
  editBasicProfile = false;
  /** Whether a long description is shortened. */
  showMoreCompanyDetails = true;
  /** The fields as last loaded or saved, without those that a running or failed save may have changed. */
  #saved: ProfileFields = this.#typed;
  readonly #picks = new Latest();
  readonly #frame: ScreenBaseStore;
  readonly #page: ProfilePage;

  constructor(frame: ScreenBaseStore, page: ProfilePage) {
    this.#frame = frame;
    this.#page = page;
    observeFields(this);
    observe(this, 'profilePicBlob', ({ oldValue }) => letGo(oldValue));
  }

  setCompanyName(name: string): void {
    this.companyName = name;
  }

  setCompanyDescription(description: string): void {
    this.companyDescription = description;
  }

  setEditBasicProfile(isEdited: boolean): void {
    this.editBasicProfile = isEdited;
  }

  toggleShowMoreCompanyDetails(isShortened: boolean): void {
    this.showMoreCompanyDetails = isShortened;
  }

  get #typed() {
    return {
      company_name: this.companyName,
      company_description: this.companyDescription,
      profile_pic_path: this.profilePic,
    };
  }

  /** Call this when the fields have been loaded. */
  holdBasics(): void {
    this.#saved = this.#typed;
  }

  /** `isSilent`: no progress indicator covers the page meanwhile. */
  async saveBasicProfile(isSilent = false): Promise<void> {
    const isOn = this.#page.watch();
    this.#frame.isIntrusiveLoading = !isSilent;
    const typed = this.#typed;
    const edited = takeEdited(typed, this.#saved);
    const result = await saveProfileFields(typed, { ...this.#saved });
    if (result.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    if (!isOn()) return;
    this.#frame.isIntrusiveLoading = false;
    if (result.status === STATUS.SUCCESS) Object.assign(this.#saved, edited);
    // The form stays open if the save has failed, or if more has been typed meanwhile.
    const isNewest = typed.company_name === this.companyName && typed.company_description === this.companyDescription;
    this.editBasicProfile = result.status === STATUS.ERROR || !isNewest;
    if (!this.isLogoUploading) this.profilePicBlob = undefined;
  }

  /**
   * Lets the employer pick a logo. With `savesAtOnce` it is saved at once, otherwise when the employer presses "Save".
   */
  async handleImageUpload(savesAtOnce = false): Promise<void> {
    const isOn = this.#page.watch();
    const [image] = await pickImages();
    if (!image || !(await isPicture(image)) || !isOn()) return;
    const isNewest = this.#picks.begin();
    this.profilePicBlob = image;
    this.isLogoUploading = true;
    if (!savesAtOnce) this.editBasicProfile = true;

    const upload = await signedImageUpload(image);
    if (upload.status === STATUS.ERROR) toastFailure(upload);
    if (!isNewest()) return;
    if (!isOn()) {
      // The screen has closed and emptied the other fields, so only the logo is saved.
      if (savesAtOnce && upload.status === STATUS.SUCCESS) await this.#saveLogo(upload.data);
      return;
    }
    this.isLogoUploading = false;
    if (upload.status === STATUS.ERROR) {
      this.profilePicBlob = undefined;
      return;
    }
    this.profilePic = upload.data;
    // "Save" may have been pressed while the logo was being uploaded.
    if (savesAtOnce || !this.editBasicProfile) await this.saveBasicProfile(true);
  }

  async #saveLogo(profile_pic_path: string): Promise<void> {
    const result = await saveProfileFields({ profile_pic_path });
    if (result.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
  }
}
