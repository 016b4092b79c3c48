export type EmployerKind = 'wallet' | 'trial' | 'corporate' | 'corporate_expired' | 'hired';

export interface Employer {
  userId: number;
  phone: string;
  /** Null until the person has chosen one. */
  password: string | null;
  /** Signs in from a link, without a password. */
  hash: string;
  token: string;
  kind: EmployerKind;
  companyName: string;
  contactPerson: string;
  email: string;
  address: string;
  location: string;
  city: string;
  walletBalance: number;
  lastPlan: string;
  payments: number;
  /** The account service asks for documents before the employer may go on. */
  isRestricted: boolean;
}

export const TEST_PASSWORD = 'quenvar123';

const place = { address: '12 Link Road', location: 'Andheri West', city: 'Mumbai' };

export const createEmployer = (
  details: Pick<Employer, 'userId' | 'phone'> & Partial<Omit<Employer, 'userId' | 'phone'>>,
): Employer => ({
  password: null,
  hash: `hash-${details.userId}`,
  token: `tok-${details.userId}`,
  kind: 'wallet',
  companyName: '',
  contactPerson: '',
  email: '',
  address: '',
  location: '',
  city: '',
  walletBalance: 0,
  lastPlan: '',
  payments: 0,
  isRestricted: false,
  ...details,
});

const seeded = (
  userId: number,
  phone: string,
  companyName: string,
  contactPerson: string,
  details: Partial<Employer>,
): Employer =>
  createEmployer({
    userId,
    phone,
    companyName,
    contactPerson,
    password: TEST_PASSWORD,
    email: `${contactPerson.split(' ')[0]?.toLowerCase()}@example.test`,
    ...place,
    ...details,
  });

/** One employer of each kind; the first is the one to begin with. */
export const seedEmployers = (): Employer[] => [
  seeded(4211, '9876543210', 'Blue River Foods', 'Asha Rao', { walletBalance: 250, lastPlan: 'Starter', payments: 1 }),
  seeded(4212, '9876543211', 'Lotus Tailors', 'Imran Shaikh', { kind: 'trial' }),
  seeded(4213, '9876543212', 'Northwind Logistics', 'Kavita Menon', {
    kind: 'corporate',
    lastPlan: 'Corporate 100',
    payments: 3,
  }),
  seeded(4214, '9876543213', 'Sunrise Security Services', 'Rohit Verma', {
    kind: 'corporate_expired',
    lastPlan: 'Corporate 50',
    payments: 2,
  }),
  seeded(4215, '9876543214', 'Green Leaf Clinic', 'Divya Nair', { kind: 'hired', lastPlan: 'Hire 3', payments: 1 }),
  seeded(4216, '9876543215', 'Quick Courier', 'Sunil Patil', { isRestricted: true, walletBalance: 40 }),
  seeded(4217, '9876543216', 'Metro Staffing', 'Farah Khan', { walletBalance: 12000, lastPlan: 'Gold', payments: 14 }),
];

/** What the start page and the start command say of each test employer. */
export const describeEmployer = (employer: Employer): string => {
  if (employer.isRestricted) return 'restricted account';
  if (employer.userId === 4217) return 'wallet, 500 job posts';
  return {
    wallet: 'wallet',
    trial: 'free trial',
    corporate: 'corporate plan',
    corporate_expired: 'expired corporate plan',
    hired: 'hired plan',
  }[employer.kind];
};
