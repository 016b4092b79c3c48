/**
 * Holds the known job titles with their sector, department, skills, requirements and salary range,
 * and offers lookups over them. A title is found by its text regardless of case, and a sector
 * yields all its titles in catalogue order. The job form's maps are generated from the same list,
 * so a changed entry also changes the suggestions and presets there. The order of the list matters
 * too, since the first entries serve as suggestions.
 */
export interface CatalogueTitle {
  /**
   * Should be unique regardless of case: a lookup returns the first match, and the form presets
   * use the title as a key within its sector.
   */
  title: string;
  /** Value of the form field `industry`. */
  sector: string;
  /**
   * Display text that several titles may share, so it must be spelled the same in each of them to
   * stay one department.
   */
  department: string;
  /**
   * A narrower group within the department. "Back Office", for example, covers both Office
   * Assistant and Data Entry Operator.
   */
  role: string;
  /**
   * Suggested for this title, and also merged with the skills of the other titles in the sector
   * for the sector's own suggestions.
   */
  skills: string[];
  /**
   * Merged by sector in the same way as the skills.
   */
  requirements: string[];
  /**
   * The order matters, because the form presets read the minimum and maximum by position.
   */
  salary: [min: number, max: number];
}

/**
 * The salary is passed as two trailing numbers, which the rest parameter collects into the pair.
 * The compiler demands exactly two, but doesn't check that the first is the lower one.
 */
const entry = (
  title: string,
  sector: string,
  department: string,
  role: string,
  skills: string[],
  requirements: string[],
  ...salary: [number, number]
): CatalogueTitle => ({ title, sector, department, role, skills, requirements, salary });

/** Known job titles. Without a search text, the first ones are suggested. */
export const catalogue: CatalogueTitle[] = [
  entry(
    'Delivery Boy',
    'delivery',
    'Delivery & Driving',
    'Delivery',
    ['Two-wheeler driving', 'Route knowledge', 'Parcel handling'],
    ['Own bike', 'Driving licence', 'Smartphone'],
    14000,
    22000,
  ),
  entry(
    'Sales Executive',
    'field_sales',
    'Sales',
    'Field Sales',
    ['Lead generation', 'Cold calling', 'Negotiation'],
    ['Own bike', 'Smartphone'],
    15000,
    25000,
  ),
  entry(
    'Telecaller',
    'telecalling',
    'Customer Support',
    'Telecalling',
    ['Outbound calls', 'Hindi speaking', 'CRM software'],
    ['Good communication'],
    12000,
    20000,
  ),
  entry(
    'Cook',
    'cook',
    'Hospitality',
    'Kitchen',
    ['North Indian', 'Chinese', 'Tandoor'],
    ['Food safety training'],
    15000,
    24000,
  ),
  entry(
    'Driver',
    'driver',
    'Delivery & Driving',
    'Driving',
    ['Car driving', 'City routes'],
    ['Driving licence', 'Police verification'],
    15000,
    22000,
  ),
  entry(
    'Receptionist',
    'receptionist',
    'Administration',
    'Front Office',
    ['Guest handling', 'Phone handling', 'MS Office'],
    ['Good communication'],
    13000,
    20000,
  ),
  entry(
    'Accountant',
    'accounts',
    'Accounts & Finance',
    'Accounting',
    ['Tally', 'GST returns', 'Bank reconciliation'],
    ['Commerce degree'],
    16000,
    28000,
  ),
  entry(
    'Office Assistant',
    'back_office',
    'Administration',
    'Back Office',
    ['Filing', 'MS Excel', 'Typing'],
    ['Computer knowledge'],
    11000,
    17000,
  ),
  entry(
    'Data Entry Operator',
    'back_office',
    'Administration',
    'Back Office',
    ['Typing', 'MS Excel', 'Accuracy'],
    ['Computer knowledge'],
    11000,
    18000,
  ),
  entry(
    'Security Guard',
    'security_guard',
    'Security & Facilities',
    'Security',
    ['Gate duty', 'Visitor register', 'CCTV watching'],
    ['Police verification'],
    12000,
    18000,
  ),
  entry(
    'Housekeeping Staff',
    'housekeeping',
    'Security & Facilities',
    'Housekeeping',
    ['Floor cleaning', 'Room cleaning'],
    ['Police verification'],
    10000,
    15000,
  ),
  entry(
    'Maid',
    'maid',
    'Security & Facilities',
    'Household Help',
    ['Cleaning', 'Cooking', 'Washing'],
    ['Aadhaar card'],
    8000,
    14000,
  ),
  entry(
    'Shop Assistant',
    'retail',
    'Sales',
    'Counter Sales',
    ['Billing', 'Stock keeping', 'Customer handling'],
    ['Basic maths'],
    11000,
    17000,
  ),
  entry(
    'Tailor',
    'tailor',
    'Skilled Work',
    'Tailoring',
    ['Blouse stitching', 'Alteration', 'Cutting'],
    ['Own tools'],
    13000,
    22000,
  ),
  entry(
    'Electrician',
    'technician',
    'Skilled Work',
    'Technician',
    ['Wiring', 'Fault finding', 'AC repair'],
    ['ITI certificate'],
    14000,
    24000,
  ),
  entry(
    'Beautician',
    'beautician',
    'Health & Beauty',
    'Beauty',
    ['Facial', 'Hair cutting', 'Threading'],
    ['Beauty course'],
    12000,
    22000,
  ),
  entry(
    'Nurse',
    'nurse',
    'Health & Beauty',
    'Nursing',
    ['Patient care', 'Injections', 'First aid'],
    ['GNM or ANM'],
    16000,
    28000,
  ),
  entry(
    'Teacher',
    'teacher',
    'Education',
    'Teaching',
    ['Maths', 'English', 'Class management'],
    ['B.Ed.'],
    14000,
    26000,
  ),
  entry(
    'Graphic Designer',
    'graphic_designer',
    'Technology & Design',
    'Design',
    ['Photoshop', 'CorelDRAW', 'Social media posts'],
    ['Portfolio'],
    16000,
    32000,
  ),
  entry(
    'Web Developer',
    'programmer',
    'Technology & Design',
    'Software',
    ['HTML', 'JavaScript', 'PHP'],
    ['Laptop'],
    20000,
    45000,
  ),
];

/**
 * Accepts any value, since it is converted to text first: undefined becomes "undefined" and
 * matches no title. Case and outer spaces are ignored, so " cook " finds "Cook", but spaces within
 * the title must match.
 */
export const findTitle = (title: unknown): CatalogueTitle | undefined =>
  catalogue.find((known) => known.title.toLowerCase() === String(title).trim().toLowerCase());

/** Constant for a display name: "delivery_driving" for "Delivery & Driving". */
export const constantOf = (name: string): string =>
  name
    .toLowerCase()
    .replace(/[^a-z\d]+/g, '_')
    .replace(/^_|_$/g, '');

/**
 * Compares the sector exactly, including case. "back_office" gives two titles, and an unknown
 * sector gives an empty list.
 */
export const ofSector = (sector: string): CatalogueTitle[] => catalogue.filter((known) => known.sector === sector);
