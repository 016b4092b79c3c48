/** Icons for the states of a job post and for the filter. */
export const IconFontGlyphs = {
  IcoMoonType: 'selection',
  icons: [
    { properties: { name: 'ic_check', code: 0xe900 } },
    { properties: { name: 'ic_job_review', code: 0xe901 } },
    { properties: { name: 'ic_rate_us', code: 0xe902 } },
    { properties: { name: 'ic_job_non_active', code: 0xe903 } },
    { properties: { name: 'ic_job_reject', code: 0xe904 } },
    { properties: { name: 'ic_filter', code: 0xe905 } },
  ],
  height: 1024,
  preferences: { fontPref: { metadata: { fontFamily: 'icomoon' } } },
} as const;
