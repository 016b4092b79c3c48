/** Icons for the details of a job post and for the states of a payment. */
export const SvgIconSelection = {
  IcoMoonType: 'selection',
  icons: [
    { properties: { name: 'ic_salary', code: 0xe900 } },
    { properties: { name: 'ic_company_name', code: 0xe901 } },
    { properties: { name: 'ic_contact', code: 0xe902 } },
    { properties: { name: 'ic_date', code: 0xe903 } },
    { properties: { name: 'ic_edit', code: 0xe904 } },
    { properties: { name: 'ic_location', code: 0xe905 } },
    { properties: { name: 'ic_qualification', code: 0xe906 } },
    { properties: { name: 'ic_language', code: 0xe907 } },
    { properties: { name: 'ic_experience', code: 0xe908 } },
    { properties: { name: 'ic_tool_tip', code: 0xe909 } },
    { properties: { name: 'ic_payment_failed', code: 0xe90a } },
    { properties: { name: 'ic_payment_pending', code: 0xe90b } },
    { properties: { name: 'ic_payment_success', code: 0xe90c } },
  ],
  height: 1024,
  preferences: { fontPref: { metadata: { fontFamily: 'icomoon' } } },
} as const;
