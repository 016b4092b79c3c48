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
  location: string;
  position: { lat: number; lon: number };
  salary: number;
  experience: string;
  languages: string[];
  hasResume: boolean;
  daysSinceActive: number;
}

const men = ['Amit', 'Rahul', 'Suresh', 'Imran', 'Vijay', 'Deepak', 'Arjun', 'Manoj', 'Karthik', 'Ramesh'];
const women = ['Priya', 'Sunita', 'Anjali', 'Fatima', 'Lakshmi', 'Pooja', 'Neha', 'Rekha', 'Divya', 'Shabnam'];
const surnames = ['Sharma', 'Patil', 'Khan', 'Reddy', 'Yadav', 'Naik', 'Gupta', 'Das', 'Pillai', 'Singh', 'Jadhav'];
const places = [
  { location: 'Andheri East', position: { lat: 19.115, lon: 72.872 } },
  { location: 'Bandra', position: { lat: 19.06, lon: 72.836 } },
  { location: 'Powai', position: { lat: 19.118, lon: 72.905 } },
  { location: 'Kurla', position: { lat: 19.072, lon: 72.879 } },
  { location: 'Borivali', position: { lat: 19.23, lon: 72.857 } },
];
const qualifications = ['tenth', 'twelfth', 'less_than_tenth', 'graduate'] as const;
const experiences = ['fresher', '1_2_years', '2_5_years', 'gt_5_years'];
const languages = [['Hindi', 'Marathi'], ['Hindi', 'English'], ['Hindi', 'Tamil', 'English'], ['Marathi']];

function person(index: number): Person {
  const isMan = index % 5 < 3;
  return {
    id: 30_001 + index,
    name: `${pick(isMan ? men : women, Math.floor(index / 3))} ${pick(surnames, index)}`,
    gender: isMan ? 'male' : 'female',
    age: 19 + ((index * 7) % 30),
    phone: `90${String(10_000_000 + index * 7919)}`,
    qualification: pick(qualifications, index),
    english: 1 + (index % 4),
    ...pick(places, index),
    salary: 10_000 + 1000 * (index % 14),
    experience: pick(experiences, index),
    languages: pick(languages, index),
    hasResume: index % 3 === 0,
    daysSinceActive: (index * 5) % 23,
  };
}

/** Everybody who looks for work. */
export const people: Person[] = Array.from({ length: 300 }, (_, index) => person(index));

/** Those whom most job posts reach. */
export const neighbours: Person[] = people.slice(0, 120);
