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
import { textCleaner } from './inputCleaners';
import type { SkillDTO } from './jobPost';

const LONGEST = 50;
const PAUSE_IN_TYPING = 500;
const SHOWN_HITS = 6;
/** So many skills, or a starred one, show that the employer knows how it is done. */
const ENOUGH = 3;

type Found = ReturnType<typeof getSkillSuggestion>;

/** A failure counts as nothing found. */
async function find(request: Found): Promise<SuggestionItem[]> {
  const result = await callAPIs(request);
  return result.status === STATUS.SUCCESS ? result.data.data : [];
}

/** Also what the service would choose isn't chosen until the employer takes it. */
const proposed = ({ label, value, default_is_must_have = false, contexts = [] }: SuggestionItem): SkillDTO => ({
  selected: false,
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

/** The job whose skills are chosen; `selectedSkills` is the record's own list. */
export interface SkilledJob {
  jobTitle: string;
  sector: string;
  selectedSkills: SkillDTO[];
}

const isChosen = (skill: SkillDTO, { selectedSkills }: SkilledJob) =>
  selectedSkills.some((other) => isSame(other, skill));

/** Finds skills for a job: those that fit it, those that go with the last one chosen, and those that match a text. */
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

  /** What fits the job, or else what goes with its skills. */
  suggestForJob(job: SkilledJob): Promise<void> {
    return this.#suggest(job, async () => {
      const [forJob, further] = await Promise.all([
        find(getPreSelectedSkills(job.jobTitle, job.sector)),
        this.#furtherSkills(job),
      ]);
      return forJob.length ? forJob : further;
    });
  }

  /** What goes with the skill that was chosen last. */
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
    this.searchText = textCleaner(text).slice(0, LONGEST);
    this.#searches.drop();
    this.#stopSearch();
    this.#stopSearch = later(PAUSE_IN_TYPING, () => void this.#search(this.searchText));
  }

  /** The typed text itself comes first: it can always be added. */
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

  /** Takes one of the hits. */
  pick(skill: SkillDTO, job: SkilledJob): void {
    this.closeList();
    this.#add(skill, job);
    this.searchText = '';
    this.#decideOnHelp(job);
  }

  /** Takes one of the suggestions. False: the job has it already. */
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

  /** The help opens by itself once while the app runs. */
  #decideOnHelp({ selectedSkills }: SkilledJob): void {
    if (selectedSkills.length >= ENOUGH || selectedSkills.some(({ is_must_have }) => is_must_have)) {
      this.isHelpShown = false;
    } else if (!AppConstants.IS_SKILL_HELP_SHOWN) {
      AppConstants.IS_SKILL_HELP_SHOWN = true;
      this.isHelpShown = true;
    }
  }
}
