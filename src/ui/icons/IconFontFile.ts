import { observeFields } from '@/core/stores/observeFields';
import { loadFont } from '@/platform/fonts';
import type { FontFile } from '@/platform/interfaces';

/** A font of icons. It comes with the first screen that draws one of them. */
export class IconFontFile {
  isLoaded = false;
  #load: Promise<void> | undefined;

  constructor(
    readonly family: string,
    private readonly file: FontFile,
  ) {
    observeFields(this);
  }

  /** After a failure the next icon to be drawn asks again. */
  load(): void {
    this.#load ??= loadFont(this.family, this.file).then(
      () => {
        this.isLoaded = true;
      },
      () => {
        this.#load = undefined;
      },
    );
  }
}
