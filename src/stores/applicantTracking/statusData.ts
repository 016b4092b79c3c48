/** The statuses of an applicant: the name in the service's records, and the code in requests. */
export const statusData = {
  UNLOCKED: '7',
  TALKED: '1',
  'CALLED FOR INTERVIEW': '6',
  INTERVIEWED: '3',
  HIRED: '5',
  REJECTED: '4',
  'HAVE NOT TALKED': '2',
} as const;

export type ApplicantStatus = keyof typeof statusData;
