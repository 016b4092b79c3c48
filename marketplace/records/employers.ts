import { type CompanyProfile, writtenProfile } from './companyProfile';
import { daysFromNow } from './dates';

type EmployerKind = 'wallet' | 'corporate' | 'corporate_expired';

export interface FreeTrial {
  responses: number;
  responseLimit: number;
  endsAt: Date;
  /** Only a trial of the candidate database counts unlocks. */
  unlocks?: number;
  unlockLimit?: number;
}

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
  /** How many paid job posts may be live at once. */
  liveLimit: number;
  /** How many candidates the corporate plan unlocks. */
  unlockLimit: number;
  lastPlan: string;
  /** Only a corporate plan ends. */
  planEndsAt?: Date;
  /** How many people the hired plan finds. It runs beside a wallet or a corporate plan, and pays before them. */
  hires?: number;
  payments: number;
  unlocked: number;
  boostsLeft: number;
  /** Of a manager of one's own, who is called in place of the support desk. */
  managerPhone?: string;
  refundTicket?: string;
  /** Deactivated a job post since the last survey. */
  hasDeactivated?: boolean;
  /** Has answered the questions about the database, or doesn't want to. */
  hasRatedDatabase?: boolean;
  hasRatedPayment?: boolean;
  profile?: CompanyProfile;
  trial?: FreeTrial;
  /** The account service asks for documents before the employer may go on. */
  isRestricted: boolean;
  /** What a test employer shows. */
  description: string;
}

/** Sign in the first test employer. */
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
  payments: 0,
  unlocked: 0,
  boostsLeft: 2,
  isRestricted: false,
  description: '',
  ...details,
});

const seeded = (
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

const withProfile = (employer: Employer): Employer => ({ ...employer, profile: writtenProfile(employer) });

/** One employer of each kind; the first is the one to begin with. */
export const seedEmployers = (): Employer[] => [
  withProfile(
    seeded(4211, TEST_PHONE, 'Blue River Foods', 'Asha Rao', 'wallet', {
      walletBalance: 250,
      lastPlan: 'Starter',
      payments: 1,
    }),
  ),
  seeded(4212, '9876543211', 'Lotus Tailors', 'Imran Shaikh', 'free trial', {
    trial: { responses: 3, responseLimit: 10, endsAt: daysFromNow(5) },
  }),
  seeded(4213, '9876543212', 'Northwind Logistics', 'Kavita Menon', 'corporate plan, 300 candidates', {
    kind: 'corporate',
    liveLimit: 20,
    unlockLimit: 1500,
    lastPlan: 'Corporate 100',
    planEndsAt: daysFromNow(120),
    payments: 3,
  }),
  seeded(4214, '9876543213', 'Sunrise Security Services', 'Rohit Verma', 'expired corporate plan', {
    kind: 'corporate_expired',
    unlockLimit: 500,
    lastPlan: 'Corporate 50',
    planEndsAt: daysFromNow(-12),
    payments: 2,
  }),
  seeded(4215, '9876543214', 'Green Leaf Clinic', 'Divya Nair', 'hired plan', {
    hires: 3,
    lastPlan: 'Hire 3',
    payments: 1,
  }),
  seeded(4216, '9876543215', 'Quick Courier', 'Sunil Patil', 'restricted account', {
    isRestricted: true,
    walletBalance: 40,
  }),
  seeded(4217, '9876543216', 'Metro Staffing', 'Farah Khan', 'wallet, 500 job posts', {
    walletBalance: 12000,
    lastPlan: 'Gold',
    payments: 14,
  }),
  seeded(4218, '9876543217', 'Rainbow Interiors', 'Joseph Dsouza', 'empty wallet, unfinished job posts', {}),
  seeded(4219, '9876543218', 'Sakura Spa', 'Meera Iyer', 'free trial of the database', {
    trial: { responses: 1, responseLimit: 20, endsAt: daysFromNow(3), unlocks: 0, unlockLimit: 50 },
  }),
];

/** Whether the wallet pays for calls and unlocks. */
export const paysFromWallet = ({ kind, hires, trial }: Employer): boolean => kind === 'wallet' && !hires && !trial;

/** Who can sign in, a line each. */
export const employerLines = (): string[] =>
  seedEmployers().map((employer) => `${employer.phone}  ${employer.companyName} (${employer.description})`);
