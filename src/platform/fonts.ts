import type { FontFile } from './interfaces';

/** Brings a font to the page, where texts use it by its family's name. */
export async function loadFont(family: string, file: FontFile): Promise<void> {
  document.fonts.add(await new FontFace(family, `url("${file}")`).load());
}
