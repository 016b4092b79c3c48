const siteOf = (address: string) => /^https?:\/\/[^/?#\\]+/i.exec(address)?.[0].toLowerCase();

/** Whether a page and an address have the same scheme, host and port. */
export const isOfSameSite = (page: string, address: string): boolean => {
  const site = siteOf(page);
  return site !== undefined && site === siteOf(address);
};
