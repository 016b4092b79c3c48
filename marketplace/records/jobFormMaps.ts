import { catalogue, type CatalogueTitle, ofSector } from './jobCatalogue';

const keyed = (texts: string[]) => Object.fromEntries(texts.map((text) => [text, text]));

const unique = (texts: string[]) => [...new Set(texts)];

const bySector = <T>(valueOf: (titles: CatalogueTitle[]) => T): Record<string, T> =>
  Object.fromEntries(
    unique(catalogue.map(({ sector }) => sector)).map((sector) => [sector, valueOf(ofSector(sector))]),
  );

/** Each title with its sector, its chips and the skills that go along unseen. */
const titles = catalogue.map(({ title, sector, skills, requirements }) => [
  title,
  sector,
  [{ 'Preferred Skills': keyed(skills) }, { 'Preferred Requirements': keyed(requirements) }],
  [],
]);

const sectorSkills = bySector((known) => ({
  'Preferred Skills': keyed(unique(known.flatMap(({ skills }) => skills))),
  'Preferred Requirements': keyed(unique(known.flatMap(({ requirements }) => requirements))),
}));

const presetOf = ({ salary: [minSalary, maxSalary], sector }: CatalogueTitle) => ({
  callTapOff: sector === 'telecalling',
  details: {
    jobQualification: 'tenth',
    jobEnglish: '2',
    jobGender: 'both',
    jobExperience: '0_6_months',
    minSalary,
    maxSalary,
  },
});

const presets = bySector((known) => ({
  default: { callTapOff: false, details: { jobQualification: 'tenth', jobEnglish: '1', jobGender: 'both' } },
  ...Object.fromEntries(known.map((title) => [title.title, presetOf(title)])),
}));

const question = (name: string, title: string, values: string[], conditions: object = {}, optional = true) => ({
  conditions,
  questions: { name, title, values, type: 'checkbox', optional },
});

const questions = {
  delivery: [
    question('dl', 'Driving Licence', ['2 wheeler', '4 wheeler'], { cities: ['mumbai', 'delhi', 'pune'] }, false),
  ],
  accounts: [
    question('commerce_degree', 'Preferred degree', ['B.Com', 'M.Com', 'CA Inter'], { qualifications: ['graduate'] }),
  ],
  nurse: [question('nursing_course', 'Preferred course', ['ANM', 'GNM', 'B.Sc Nursing'])],
  teacher: [question('subjects', 'Subjects', ['Maths', 'Science', 'English', 'Hindi'])],
};

/** The documents of the job-post form, by the start of their file name. */
export const jobFormMaps: Record<string, object> = {
  'JobTitleSectorSkillMap.v2': titles,
  'JobSectorSkillMap.v2': sectorSkills,
  JobSectorPreferredQualificationQuestionsMap: questions,
  PostJobFormTitleLevelPresetMap: presets,
};
