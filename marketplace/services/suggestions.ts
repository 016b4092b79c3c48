/*
 * Suggests job titles, departments and skills for the job form. The handlers search the catalogue
 * and pass what they find through small builders, which pair each text with a constant derived
 * from it. The department list is built once, when the module loads, so a later change to the
 * catalogue wouldn't appear in it. A request has to carry the right `api_key`.
 */
import { Hono } from 'hono';
import { formOptions } from '../records/formOptions';
import { catalogue, type CatalogueTitle, constantOf, findTitle, ofSector } from '../records/jobCatalogue';

const named = (term: string) => ({ term, constant_term: constantOf(term) });

/**
 * The name comes from the first title, so all titles passed in have to belong to one department.
 * An empty list gives an empty name.
 */
const departmentOf = (titles: CatalogueTitle[]) => ({
  ...named(titles[0]?.department ?? ''),
  role_categories: titles.map(({ role, sector }) => ({ ...named(role), backward_mapping_old_sector: sector })),
});

/**
 * A choice for jobs that fit no department, placed after the real ones.
 */
const others = {
  ...named('Others'),
  role_categories: [{ ...named('Others'), backward_mapping_old_sector: 'other' }],
};

const titleItem = (known: CatalogueTitle) => ({
  ...named(known.title),
  job_categories: [departmentOf([known])],
  is_custom_jobtitle: false,
  append_others_jc: false,
});

/**
 * A set keeps the order of first appearance, so the departments follow the catalogue.
 */
const departments = [...new Set(catalogue.map(({ department }) => department))].map((name) =>
  departmentOf(catalogue.filter(({ department }) => department === name)),
);

function titleItems(term: string, size: number) {
  const searchText = term.trim().toLowerCase();
  // Without a search text, the app reads the list of all departments from the first title.
  if (!searchText) {
    const [first, ...more] = catalogue.slice(0, size).map(titleItem);
    // Just the first item carries the full list; the others keep their own department.
    return [{ ...first, job_categories: [...departments, others] }, ...more];
  }
  const found = catalogue.filter(({ title }) => title.toLowerCase().includes(searchText)).map(titleItem);
  // The text is a known title already, so it isn't offered as a custom one.
  if (findTitle(term)) return found.slice(0, size);
  const customTitle = { ...named(term.trim()), job_categories: [], is_custom_jobtitle: true, append_others_jc: true };
  // One place is kept for the custom title: with size 6 and eight matches, the answer has five
  // matches and then the text as typed.
  return [...found.slice(0, size - 1), customTitle];
}

const skillItem = (label: string, isProposed = false) => ({
  label,
  value: constantOf(label),
  default_is_selected: isProposed,
  default_is_must_have: false,
  is_custom: false,
  is_must_have: false,
  contexts: ['skill'],
});

/**
 * Several titles can share a skill, which then appears once, where it came first.
 */
const skillsOf = (titles: CatalogueTitle[]) => [...new Set(titles.flatMap(({ skills }) => skills))];

/** Suggestions for the fields of the job form. */
export const suggestionService = () =>
  new Hono()
    .use(async (c, next) =>
      c.req.query('api_key') === (process.env.EXPO_PUBLIC_SUGGESTION_MS_API_KEY ?? '')
        ? next()
        : c.json({ error: 'The key is missing or wrong' }, 403),
    )
    .get('/jobrolerelations', (c) =>
      c.json({ data: titleItems(c.req.query('search_term') ?? '', Number(c.req.query('size') ?? 6)) }),
    )
    .get('/generic-keyword', (c) => c.json({ data: titleItems(c.req.query('term') ?? '', 10).map(({ term }) => term) }))
    .get('/fetchjobcategories', (c) => {
      const known = findTitle(c.req.query('jobtitle'));
      return c.json({ data: known ? [departmentOf([known])] : [...departments, others] });
    })
    .get('/search/skill', (c) => {
      const term = c.req.query('search_term')?.toLowerCase() ?? '';
      const found = skillsOf(catalogue).filter((skill) => skill.toLowerCase().includes(term));
      // The arrow function matters: `map` would otherwise pass the index as `isProposed` and
      // preselect skills.
      return c.json({ data: found.slice(0, Number(c.req.query('size') ?? 20)).map((skill) => skillItem(skill)) });
    })
    .get('/suggest/skill', (c) => {
      // These are compared with the constants of the skills, not with the labels. If `last_skill`
      // is missing, the undefined entry matches nothing.
      const chosen = [...(c.req.queries('selectedSkills') ?? []), c.req.query('last_skill')];
      const skills = skillsOf(ofSector(c.req.query('sector') ?? '')).map((skill) => skillItem(skill));
      return c.json({ data: skills.filter(({ value }) => !chosen.includes(value)) });
    })
    .get('/preselection', (c) => {
      const { context = '', job_title, sector = '' } = c.req.query();
      if (context !== 'skill') return c.json({ data: formOptions[context] ?? [] });
      const known = findTitle(job_title);
      // A known title gives its own skills, and any other title falls back on the skills of the
      // sector.
      const skills = skillsOf(known ? [known] : ofSector(sector));
      // Only the first skill is preselected.
      return c.json({ data: skills.map((skill, index) => skillItem(skill, index === 0)) });
    });
