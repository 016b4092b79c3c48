import { cityNames, localitiesOf, type Position, positionOf } from './cities';
import { pick } from './pick';

export interface Person {
  id: number;
  name: string;
  gender: 'male' | 'female';
  age: number;
  phone: string;
  qualification: 'less_than_tenth' | 'tenth' | 'twelfth' | 'graduate';
  /** 1 none, 2 a little, 3 good, 4 fluent */
  english: number;
  city: string;
  location: string;
  position?: Position;
  salary: number;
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

/** What people differ in changes at different paces, so that there is somebody of every kind. */
function person(index: number, city: string): Person {
  const isMan = index % 5 < 3;
  const localities = localitiesOf(city);
  const location = pick(localities, index + Math.floor(index / localities.length));
  const daysSinceActive = (index * 5) % 23;
  const english = 1 + ((index + Math.floor(index / 4)) % 4);
  return {
    id: 30_001 + index,
    name: `${pick(isMan ? men : women, Math.floor(index / 3))} ${pick(surnames, index)}`,
    gender: isMan ? 'male' : 'female',
    age: 19 + ((index * 7) % 30),
    phone: `90${String(10_000_000 + index * 7919)}`,
    qualification: pick(qualifications, index),
    english,
    city,
    location,
    position: positionOf(city, location),
    salary: 10_000 + 1000 * (index % 14),
    experience: pick(experiences, Math.floor(index / 3)),
    languages: [...pick(languages, Math.floor(index / 2)), ...(english > 2 ? ['English'] : [])],
    hasResume: index % 3 === 0,
    daysSinceActive,
    daysSinceJoined: daysSinceActive + ((index * 11) % 90),
  };
}

/** The test employers are in the first city. */
const FIRST_CITY = 300;
const OTHER_CITY = 90;

/** Everybody who looks for work. */
export const people: Person[] = Array.from({ length: FIRST_CITY + OTHER_CITY * (cityNames.length - 1) }, (_, index) =>
  person(index, pick(cityNames, Math.max(0, Math.ceil((index + 1 - FIRST_CITY) / OTHER_CITY)))),
);

const neighbours = new Map(
  cityNames.map((name) => [name.toLowerCase(), people.filter(({ city }) => city === name).slice(0, 120)]),
);

/** Those whom most job posts of a city reach. */
export const neighboursIn = (city = ''): Person[] => neighbours.get(city.toLowerCase()) ?? [];
