/** Icons for the details of a company. */
export const ProfileIconGlyphs = {
  IcoMoonType: 'selection',
  icons: [
    { properties: { name: 'ic_building', code: 0xe900 } },
    { properties: { name: 'ic_emp', code: 0xe901 } },
    { properties: { name: 'ic_person', code: 0xe902 } },
    { properties: { name: 'ic_year', code: 0xe903 } },
    { properties: { name: 'ic_industry', code: 0xe904 } },
    { properties: { name: 'ic_location', code: 0xe905 } },
    { properties: { name: 'ic_gst', code: 0xe906 } },
    { properties: { name: 'ic_benefit', code: 0xe907 } },
  ],
  height: 1024,
  preferences: { fontPref: { metadata: { fontFamily: 'icomoon' } } },
} as const;
