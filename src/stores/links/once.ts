let opened: { link: string; way: Promise<void> } | undefined;

/** Follows a link, unless the same one is being followed already. */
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
