/*
 * Generates the candidates by arithmetic on their index, without random numbers. `people` is
 * filled once at load: the index decides the city, and `person` derives the other attributes from
 * both. `reachableIn` then reads from a map prepared from that list. The sample staff and ledger
 * customers are slices of the same list, so a change to its order also changes their names and
 * phone numbers.
 */
import { cityNames, localitiesOf, type Position, positionOf } from './cities';
import { pick } from './pick';

export interface Person {
  id: number;
  name: string;
  gender: 'male' | 'female';
  age: number;
  phone: string;
  qualification: 'less_than_tenth' | 'tenth' | 'twelfth' | 'graduate';
  /** Spoken English. 1: none, 2: a little, 3: good, 4: fluent. */
  english: number;
  city: string;
  location: string;
  position?: Position;
  /** Missing for freshers. */
  salary?: number;
  experience: string;
  languages: string[];
  hasResume: boolean;
  daysSinceActive: number;
  daysSinceJoined: number;
}

const men = ['Amit', 'Rahul', 'Suresh', 'Imran', 'Vijay', 'Deepak', 'Arjun', 'Manoj', 'Karthik', 'Ramesh'];
const women = ['Priya', 'Sunita', 'Anjali', 'Fatima', 'Lakshmi', 'Pooja', 'Neha', 'Rekha', 'Divya', 'Shabnam'];
const surnames = ['Sharma', 'Patil', 'Khan', 'Reddy', 'Yadav', 'Naik', 'Gupta', 'Das', 'Pillai', 'Singh', 'Jadhav'];
const qualifications = ['tenth', 'twelfth', 'less_than_tenth', 'graduate'] as const;
const experiences = ['fresher', '1_2_years', '2_5_years', 'gt_5_years'];
export const spokenLanguages = ['Hindi', 'Marathi', 'English', 'Tamil'];
const languages = [['Hindi', 'Marathi'], ['Hindi'], ['Hindi', 'Tamil'], ['Marathi']];

/** Creates a candidate. The attributes repeat at different intervals, so that most combinations occur. */
function person(index: number, city: string): Person {
  // Of five people in a row, the first three are men.
  const isMan = index % 5 < 3;
  const localities = localitiesOf(city);
  // The added quotient shifts the locality by one after each full round. With four localities,
  // index 3 gets the last one, but index 4 gets the second, not the first.
  const location = pick(localities, index + Math.floor(index / localities.length));
  // Ranges from 0 to 22. `daysSinceJoined` builds on it, so nobody was active before joining.
  const daysSinceActive = (index * 5) % 23;
  const experience = pick(experiences, Math.floor(index / 3));
  // Shifts like the locality, so that it doesn't run in step with the qualification, which also
  // repeats after four: index 3 gives 4, index 4 gives 2.
  const english = 1 + ((index + Math.floor(index / 4)) % 4);
  return {
    id: 30_001 + index,
    name: `${pick(isMan ? men : women, Math.floor(index / 3))} ${pick(surnames, index)}`,
    gender: isMan ? 'male' : 'female',
    age: 19 + (index ** 2 % 31),
    phone: `90${String(10_000_000 + index * 7919)}`,
    qualification: pick(qualifications, index),
    english,
    city,
    location,
    position: positionOf(city, location),
    salary: experience === 'fresher' ? undefined : 10_000 + 1000 * (index % 14),
    experience,
    languages: [...pick(languages, Math.floor(index / 2)), ...(english > 2 ? ['English'] : [])],
    hasResume: index % 3 === 0,
    daysSinceActive,
    daysSinceJoined: daysSinceActive + ((index * 11) % 90),
  };
}

/** Numbers of candidates. The first city has more, because the test employers are there. */
const IN_FIRST_CITY = 300;
/**
 * Indexes 0 to 299 belong to the first city, 300 to 389 to the second, and 390 starts the third,
 * as 91 / 90 rounds up to 2. Without `Math.max`, index 0 would give -3, for which `pick` finds no
 * element.
 */
const IN_OTHER_CITY = 90;

/** All candidates. */
export const people: Person[] = Array.from(
  { length: IN_FIRST_CITY + IN_OTHER_CITY * (cityNames.length - 1) },
  (_, index) => person(index, pick(cityNames, Math.max(0, Math.ceil((index + 1 - IN_FIRST_CITY) / IN_OTHER_CITY)))),
);

/**
 * Keys are in lower case, because job forms hold the city that way. The limit cuts the first city
 * from 300 to 120 people, which leaves out those used as staff and ledger customers, from index
 * 200 on.
 */
const reachable = new Map(
  cityNames.map((name) => [name.toLowerCase(), people.filter(({ city }) => city === name).slice(0, 120)]),
);

/** The candidates of a city who can match or answer an ordinary job post there. */
export const reachableIn = (city = ''): Person[] => reachable.get(city.toLowerCase()) ?? [];
