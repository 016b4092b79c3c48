let opened: { link: string; way: Promise<void> } | undefined;

/** A link that is opened once more while it is on its way doesn't begin again. */
export function once(link: string, follow: () => Promise<void>): Promise<void> {
  if (opened?.link === link) return opened.way;
  const own = {
    link,
    way: follow().finally(() => {
      if (opened === own) opened = undefined;
    }),
  };
  opened = own;
  return own.way;
}
