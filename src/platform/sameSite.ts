const siteOf = (address: string) => /^https?:\/\/[^/?#\\]+/i.exec(address)?.[0].toLowerCase();

/** Whether a page comes from the scheme, host and port that an address names. */
export const isOfSameSite = (page: string, address: string): boolean => {
  const site = siteOf(page);
  return site !== undefined && site === siteOf(address);
};
