/*
 * Derives the job form's configuration from the catalogue: suggestions by title, suggestions by
 * sector and default form values. Only the extra questions are written by hand. The results are
 * computed once, when the module loads, so later changes to the catalogue array wouldn't show up
 * in them.
 */
import { catalogue, type CatalogueTitle, ofSector } from './jobCatalogue';

/**
 * Gives objects whose keys equal their values. Repeated texts collapse into one key.
 */
const mapToThemselves = (texts: string[]) => Object.fromEntries(texts.map((text) => [text, text]));

/**
 * Keeps the first occurrence of each text, and thereby the catalogue's order.
 */
const unique = (texts: string[]) => [...new Set(texts)];

/**
 * Calls `valueOf` once per distinct sector, with all titles of that sector, so the list it
 * receives is never empty.
 */
const bySector = <T>(valueOf: (titles: CatalogueTitle[]) => T): Record<string, T> =>
  Object.fromEntries(
    unique(catalogue.map(({ sector }) => sector)).map((sector) => [sector, valueOf(ofSector(sector))]),
  );

/** Rows of job title, sector, suggested skills and requirements, and skills that are sent without being shown. */
const titles = catalogue.map(({ title, sector, skills, requirements }) => [
  title,
  sector,
  [{ 'Preferred Skills': mapToThemselves(skills) }, { 'Preferred Requirements': mapToThemselves(requirements) }],
  [],
]);

/**
 * Merges the titles of a sector without repeats: "back_office" has two titles with three skills
 * each, which leave Filing, MS Excel, Typing and Accuracy.
 */
const sectorSkills = bySector((known) => ({
  'Preferred Skills': mapToThemselves(unique(known.flatMap(({ skills }) => skills))),
  'Preferred Requirements': mapToThemselves(unique(known.flatMap(({ requirements }) => requirements))),
}));

/**
 * Only the salary range and `callTapOff` vary by title; the other details are the same for all.
 */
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

/**
 * Titles sit beside the `default` key, so no title may have that name. The default has no salary.
 */
const presets = bySector((known) => ({
  default: { callTapOff: false, details: { jobQualification: 'tenth', jobEnglish: '1', jobGender: 'both' } },
  ...Object.fromEntries(known.map((title) => [title.title, presetOf(title)])),
}));

/**
 * Without conditions or a last argument, a question is unconditional and optional.
 */
const question = (name: string, title: string, values: string[], conditions: object = {}, optional = true) => ({
  conditions,
  questions: { name, title, values, type: 'checkbox', optional },
});

/**
 * The keys must equal sector values of the catalogue. Only the driving licence question is
 * mandatory.
 */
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

/** Configuration files of the job form, by their names without the language and the ending. */
export const jobFormMaps: Record<string, object> = {
  'JobTitleSectorSkillMap.v2': titles,
  'JobSectorSkillMap.v2': sectorSkills,
  JobSectorPreferredQualificationQuestionsMap: questions,
  PostJobFormTitleLevelPresetMap: presets,
};
