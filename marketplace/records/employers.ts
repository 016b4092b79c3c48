import { type CompanyProfile, sampleProfile } from './companyProfile';
import { daysFromNow } from './dates';

type EmployerKind = 'wallet' | 'corporate' | 'corporate_expired';

export interface FreeTrial {
  endsAt: Date;
  /** Unlocks used, and their limit. Only set if the trial includes the candidate database. */
  unlocks?: number;
  unlockLimit?: number;
}

export interface Employer {
  userId: number;
  phone: string;
  /** Null until the employer has set a password. */
  password: string | null;
  /** Identifies the employer in links that sign in without a password. */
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
  /** Maximum number of paid job posts that are live at the same time. */
  liveLimit: number;
  /** Number of unlocks that the corporate plan includes. */
  unlockLimit: number;
  lastPlan: string;
  /** Expiry of the corporate plan. Other plans don't expire. */
  planEndsAt?: Date;
  /**
   * Number of people that the marketplace hires for the employer, if a hired plan was bought. Calls and
   * unlocks then use up neither the wallet nor the corporate plan.
   */
  hires?: number;
  paymentCount: number;
  /** Number of unlocks that count towards `unlockLimit`. */
  unlocked: number;
  boostsLeft: number;
  /** Phone number of the employer's account manager, which the app shows instead of the support number. */
  managerPhone?: string;
  refundTicket?: string;
  /** Whether a job post was deactivated since the last survey. */
  hasDeactivated?: boolean;
  /** Whether the survey about the candidate database was answered or skipped. */
  hasRatedDatabase?: boolean;
  hasRatedPayment?: boolean;
  profile?: CompanyProfile;
  trial?: FreeTrial;
  /** Whether the account is on hold until company documents are uploaded. */
  isRestricted: boolean;
  /** Kind of account, as shown in the list of test employers. */
  description: string;
}

/** Number of responses that a free trial includes. */
export const TRIAL_RESPONSES = 50;

/** Credentials of the first test employer. */
export const TEST_PHONE = '9876543210';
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
  liveLimit: 5,
  unlockLimit: 0,
  lastPlan: '',
  paymentCount: 0,
  unlocked: 0,
  boostsLeft: 2,
  isRestricted: false,
  description: '',
  ...details,
});

const testEmployer = (
  userId: number,
  phone: string,
  companyName: string,
  contactPerson: string,
  description: string,
  details: Partial<Employer>,
): Employer =>
  createEmployer({
    userId,
    phone,
    companyName,
    contactPerson,
    description,
    password: TEST_PASSWORD,
    email: `${contactPerson.split(' ')[0]?.toLowerCase()}@example.test`,
    ...place,
    ...details,
  });

const withProfile = (employer: Employer): Employer => ({ ...employer, profile: sampleProfile(employer) });

/** The test employers, one for each kind of account. */
export const seedEmployers = (): Employer[] => [
  withProfile(
    testEmployer(4211, TEST_PHONE, 'Blue River Foods', 'Asha Rao', 'wallet', {
      walletBalance: 250,
      lastPlan: 'Starter',
      paymentCount: 1,
    }),
  ),
  testEmployer(4212, '9876543211', 'Lotus Tailors', 'Imran Shaikh', 'free trial', {
    trial: { endsAt: daysFromNow(5) },
  }),
  testEmployer(4213, '9876543212', 'Northwind Logistics', 'Kavita Menon', 'corporate plan, 300 candidates', {
    kind: 'corporate',
    liveLimit: 20,
    unlockLimit: 1500,
    lastPlan: 'Corporate 100',
    planEndsAt: daysFromNow(120),
    paymentCount: 3,
  }),
  testEmployer(4214, '9876543213', 'Sunrise Security Services', 'Rohit Verma', 'expired corporate plan', {
    kind: 'corporate_expired',
    unlockLimit: 500,
    lastPlan: 'Corporate 50',
    planEndsAt: daysFromNow(-12),
    paymentCount: 2,
  }),
  testEmployer(4215, '9876543214', 'Green Leaf Clinic', 'Divya Nair', 'hired plan', {
    hires: 3,
    lastPlan: 'Hire 3',
    paymentCount: 1,
  }),
  testEmployer(4216, '9876543215', 'Quick Courier', 'Sunil Patil', 'restricted account', {
    isRestricted: true,
    walletBalance: 40,
  }),
  testEmployer(4217, '9876543216', 'Metro Staffing', 'Farah Khan', 'wallet, 500 job posts', {
    walletBalance: 12000,
    lastPlan: 'Gold',
    paymentCount: 14,
  }),
  testEmployer(4218, '9876543217', 'Rainbow Interiors', 'Joseph Dsouza', 'empty wallet, unfinished job posts', {}),
  testEmployer(4219, '9876543218', 'Sakura Spa', 'Meera Iyer', 'free trial of the database', {
    trial: { endsAt: daysFromNow(3), unlocks: 0, unlockLimit: 50 },
  }),
];

/** Whether calls and unlocks are charged to the wallet. */
export const paysFromWallet = ({ kind, hires, trial }: Employer): boolean => kind === 'wallet' && !hires && !trial;

/** The test employers as text lines for the terminal. */
export const employerLines = (): string[] =>
  seedEmployers().map((employer) => `${employer.phone}  ${employer.companyName} (${employer.description})`);
