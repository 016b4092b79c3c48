/** Icons for the details of a candidate. */
export const VcIconSelection = {
  IcoMoonType: 'selection',
  icons: [
    { properties: { name: 'education', code: 0xe900 } },
    { properties: { name: 'dob', code: 0xe904 } },
    { properties: { name: 'experience', code: 0xe906 } },
    { properties: { name: 'female', code: 0xe907 } },
    { properties: { name: 'location', code: 0xe908 } },
    { properties: { name: 'male', code: 0xe909 } },
    { properties: { name: 'message', code: 0xe90a } },
  ],
  height: 1024,
  preferences: { fontPref: { metadata: { fontFamily: 'icomoon' } } },
} as const;
