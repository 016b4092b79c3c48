import { callAPIs } from '@/api/callAPIs';
import {
  getPreSelectedSkills,
  getSkillSuggestion,
  getSuggestionsBasedOnLastSkill,
  type SuggestionItem,
} from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import { textCleaner, withSingleBlanks } from './inputCleaners';
import type { SkillDTO } from './jobPost';

export const MAX_LENGTH = 50;
/** In milliseconds. */
const SEARCH_DEBOUNCE = 500;
const SHOWN_HITS = 6;
/** With this number of skills, the help closes even if none is marked as a must-have. */
const SKILLS_WITHOUT_HELP = 3;

type Found = ReturnType<typeof getSkillSuggestion>;

/** Returns an empty list if the request fails. */
async function find(request: Found): Promise<SuggestionItem[]> {
  const result = await callAPIs(request);
  return result.status === STATUS.SUCCESS ? result.data.data : [];
}

/** Suggestions are never selected, even if the service preselects them: the employer has to add them. */
const proposed = ({ label, value, default_is_must_have = false, contexts = [] }: SuggestionItem): SkillDTO => ({
  selected: false,
  is_custom: false,
  label,
  value,
  is_must_have: default_is_must_have,
  contexts,
});

const getSelectedSkillsDTO = ({
  label,
  value,
  is_custom = false,
  is_must_have = false,
  contexts = [],
}: SuggestionItem): SkillDTO => ({
  selected: true,
  is_custom,
  label,
  value,
  is_must_have,
  contexts,
});

const typed = (text: string): SkillDTO => ({
  selected: true,
  is_custom: true,
  label: text,
  value: text,
  is_must_have: false,
  contexts: ['skill'],
});

const isSame = (one: SkillDTO, other: SkillDTO) => one.value.trim().toLowerCase() === other.value.trim().toLowerCase();

/** The job to find skills for. `selectedSkills` is the job post's own list, which is changed in place. */
export interface SkilledJob {
  jobTitle: string;
  sector: string;
  selectedSkills: SkillDTO[];
}

const isChosen = (skill: SkillDTO, { selectedSkills }: SkilledJob) =>
  selectedSkills.some((other) => isSame(other, skill));

/** Finds skills for a job: suggestions for the job, skills related to the last added one, and matches for a text. */
export class SkillSearch {
  searchText = '';
  suggestedSkills: SkillDTO[] = [];
  isSuggesting = false;
  hits: SkillDTO[] = [];
  isListShown = false;
  isHelpShown = false;

  readonly #suggestions = new Latest();
  readonly #searches = new Latest();
  #stopSearch = () => {};

  constructor() {
    observeFields(this);
  }

  /** Suggests skills for the job or, if there are none, skills related to the last added one. */
  suggestForJob(job: SkilledJob): Promise<void> {
    return this.#suggest(job, async () => {
      const [forJob, further] = await Promise.all([
        find(getPreSelectedSkills(job.jobTitle, job.sector)),
        this.#furtherSkills(job),
      ]);
      return forJob.length ? forJob : further;
    });
  }

  /** Suggests skills related to the last added one. */
  suggestFurther(job: SkilledJob): Promise<void> {
    return this.#suggest(job, () => this.#furtherSkills(job));
  }

  #furtherSkills({ jobTitle, sector, selectedSkills }: SkilledJob): Promise<SuggestionItem[]> {
    const last = selectedSkills.at(-1)?.value ?? '';
    return find(getSuggestionsBasedOnLastSkill(jobTitle, last, sector, 20, selectedSkills));
  }

  async #suggest(job: SkilledJob, ask: () => Promise<SuggestionItem[]>): Promise<void> {
    const isWanted = this.#suggestions.begin();
    this.isSuggesting = true;
    const items = await ask();
    if (!isWanted()) return;
    this.isSuggesting = false;
    this.suggestedSkills = items.map(proposed).filter((skill) => !isChosen(skill, job));
  }

  type(text: string): void {
    this.searchText = textCleaner(text).slice(0, MAX_LENGTH);
    this.#searches.drop();
    this.#stopSearch();
    this.#stopSearch = later(SEARCH_DEBOUNCE, () => void this.#search(withSingleBlanks(this.searchText)));
  }

  /** The first hit is always the typed text itself. */
  async #search(text: string): Promise<void> {
    const isWanted = this.#searches.begin();
    this.isListShown = false;
    this.hits = [];
    if (!text) return;
    const items = await find(getSkillSuggestion(text));
    if (!isWanted()) return;
    this.hits = [typed(text), ...items.map(getSelectedSkillsDTO)].slice(0, SHOWN_HITS);
    this.isListShown = true;
  }

  closeList(): void {
    this.isListShown = false;
  }

  /** Shows the hits again if they belong to the text in the field, which was typed, but not added. */
  reopenList(): void {
    this.isListShown = this.hits[0]?.value === withSingleBlanks(this.searchText);
  }

  /** Adds one of the hits. */
  pick(skill: SkillDTO, job: SkilledJob): void {
    this.closeList();
    this.#add(skill, job);
    this.searchText = '';
    this.#decideOnHelp(job);
  }

  /** Adds one of the suggestions. Returns false if the job has it already. */
  addToSelectedSkill(skill: SkillDTO, job: SkilledJob): boolean {
    this.suggestedSkills = this.suggestedSkills.filter((other) => other !== skill);
    const isNew = this.#add({ ...skill, selected: true }, job);
    if (isNew) this.#decideOnHelp(job);
    return isNew;
  }

  #add(skill: SkillDTO, job: SkilledJob): boolean {
    if (isChosen(skill, job)) return false;
    job.selectedSkills.push(skill);
    void this.suggestFurther(job);
    return true;
  }

  toggleIsMustHave(skill: SkillDTO, job: SkilledJob): void {
    skill.is_must_have = !skill.is_must_have;
    this.#decideOnHelp(job);
  }

  removeItemFromSelected(skill: SkillDTO, job: SkilledJob): void {
    job.selectedSkills.splice(job.selectedSkills.indexOf(skill), 1);
    void this.suggestFurther(job);
  }

  /** Opens the help at the first skill since the app was started, and closes it when it is no longer needed. */
  #decideOnHelp({ selectedSkills }: SkilledJob): void {
    if (selectedSkills.length >= SKILLS_WITHOUT_HELP || selectedSkills.some(({ is_must_have }) => is_must_have)) {
      this.isHelpShown = false;
    } else if (!AppConstants.IS_SKILL_HELP_SHOWN) {
      AppConstants.IS_SKILL_HELP_SHOWN = true;
      this.isHelpShown = true;
    }
  }
}
