import { localDay } from './dates';
import { people } from './people';
import { pick } from './pick';

export interface StaffMember {
  id: number;
  employerId: number;
  name: string;
  phone_no: string;
  email?: string;
}

export interface StaffPayment {
  id: number;
  staff: number;
  date: string;
  amount: string;
  description: string;
}

export interface Attendance {
  id: number;
  staff: number;
  staff_name: string;
  /** 0: absent, 1: present, 2: works from home, 3: on holiday. */
  status: number;
  date: string;
}

const EMPLOYER = 4211;

/** Staff of the first test employer. */
export const seedStaff = (): StaffMember[] =>
  people.slice(200, 212).map(({ name, phone }, index) => ({
    id: index + 1,
    employerId: EMPLOYER,
    name,
    phone_no: phone,
    email: index % 3 ? '' : `${name.split(' ')[0]?.toLowerCase()}@example.test`,
  }));

/** Sample payments: weekly pay for one person, enough for several pages, and an advance for another. */
export const seedStaffPayments = (): StaffPayment[] => [
  ...Array.from({ length: 13 }, (_, index) => ({
    id: 13 - index,
    staff: 1,
    date: localDay(-7 * index),
    amount: '2500',
    description: 'Weekly pay',
  })),
  { id: 14, staff: 2, date: localDay(-3), amount: '800', description: 'Advance' },
];

/** Attendance of the last 30 days before today. The newest staff member has none. */
export const seedAttendance = (): Attendance[] =>
  seedStaff()
    .slice(0, -1)
    .flatMap(({ id, name }) =>
      Array.from({ length: 30 }, (_, index) => ({ staff: id, staff_name: name, date: localDay(-1 - index) })),
    )
    .map((entry, index) => ({ id: index + 1, ...entry, status: pick([1, 1, 1, 0, 1, 2, 1, 3], index) }));
