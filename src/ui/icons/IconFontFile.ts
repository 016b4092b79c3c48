import { observeFields } from '@/core/stores/observeFields';
import { loadFont } from '@/platform/fonts';
import type { FontFile } from '@/platform/interfaces';

/** An icon font. It is loaded when one of its icons is first rendered. */
export class IconFontFile {
  isLoaded = false;
  #load: Promise<void> | undefined;

  constructor(
    readonly family: string,
    private readonly file: FontFile,
  ) {
    observeFields(this);
  }

  /** Loads the font once. After a failure, the next icon that is mounted retries it. */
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
