import type { FontFile } from './interfaces';

/** Loads a font into the page under its family's name. */
export async function loadFont(family: string, file: FontFile): Promise<void> {
  document.fonts.add(await new FontFace(family, `url("${file}")`).load());
}
