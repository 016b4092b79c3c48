import type { CandidateSearchMap } from '@/api/endpoints/candidates';
import { observeFields } from '@/core/stores/observeFields';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import { CandidateStatus } from './CandidateStatus';
import { type CandidateTab, CandidateTabType } from './CandidateTabType';

const chips = (...titles: string[]): ChipItem[] => titles.map((title) => ({ title, isSelected: false }));

const chosenIn = (table: ChipItem[]): string[] =>
  table.filter(({ isSelected }) => isSelected).map(({ title }) => title);

const lowerCase = (titles: string[]): string[] => titles.map((title) => title.toLowerCase());

/** Selects the chips with these titles, in addition to those already selected. If `titles` is empty, deselects all. */
function selectChips(table: ChipItem[], titles: string[] | undefined): void {
  if (!titles) return;
  const named = lowerCase(titles);
  for (const chip of table) {
    chip.isSelected = named.length > 0 && (chip.isSelected || named.includes(chip.title.toLowerCase()));
  }
}

/** A time span of the filter. Candidates who were unlocked within it are hidden. */
export interface HideUnlockedDurationOption {
  label: string;
  /** A number of days, such as "7_days". Empty if nobody is hidden. */
  value: string;
  selected: boolean;
}

const durations = [
  ['Within last 7 days', '7_days'],
  ['Within last 15 days', '15_days'],
  ['Within last 1 month', '30_days'],
  ['Within last 3 months', '90_days'],
  ['Within last 6 months', '180_days'],
  ['Show All', ''],
] as const;

export const YOUNGEST = 18;
export const OLDEST = 60;

/** The choices on the filter screen of one candidate list. */
export class CandidateFilters {
  candidateStatus = chips(
    CandidateStatus.called_for_interview,
    CandidateStatus.interviewed,
    CandidateStatus.hired,
    CandidateStatus.rejected,
    CandidateStatus.have_not_talked,
  );
  /** `key` is the distance in kilometres; 0 means anywhere in the city. */
  location_filter: ChipItem[] = [
    ...[5, 10, 15, 20].map((key) => ({ key, title: `${key} kms`, isSelected: false })),
    { key: 0, title: 'Anywhere in City', isSelected: false },
  ];
  qualifications = chips('< 10th pass', '10th pass', '12th pass', 'Graduate');
  english_required = chips('No English', 'Thoda English', 'Good English', 'Fluent English');
  experience = chips('Fresher', 'Experience');
  gender = chips('Male', 'Female');
  missed_call = chips('Yes', 'No');
  exclude_unlocked = chips('Yes', 'No');
  /** The skills that belong to the job title. */
  skills: ChipItem[] = [];
  /** Taken over from the last search, since the filter screen has no choice for it. */
  showNewCandidates = false;
  age: [youngest: number, oldest: number] = [YOUNGEST, OLDEST];
  hideUnlockedCandidatesDurationOptions: HideUnlockedDurationOption[] = durations.map(([label, value]) => ({
    label,
    value,
    selected: false,
  }));

  constructor() {
    observeFields(this);
  }

  /** Selects the choices that a search was made with. */
  preloadFilter(map: CandidateSearchMap, isAfterReset = false): void {
    this.showNewCandidates = map.show_new === 'true';
    selectChips(this.qualifications, map.qualification);
    selectChips(this.gender, map.gender);
    selectChips(this.english_required, map.english);
    selectChips(this.experience, map.experience_level);
    this.markSkills(map.skills);
    for (const chip of this.missed_call) chip.isSelected = map.missed_call === (chip.title === 'Yes');
    if (map.exclude_unlocked) {
      const answer = map.exclude_unlocked === true ? 'Yes' : 'No';
      for (const chip of this.exclude_unlocked) chip.isSelected = chip.title === answer;
    }
    const distance = map.location_distance === undefined ? undefined : Number(map.location_distance);
    for (const chip of this.location_filter) {
      // 0 is also sent if no distance is chosen, which is the case after a reset.
      chip.isSelected = chip.key === distance && !(distance === 0 && isAfterReset);
    }
    this.age = [parseInt(String(map.min_age), 10) || YOUNGEST, parseInt(String(map.max_age), 10) || OLDEST];
  }

  markSkills(titles: string[] | undefined): void {
    selectChips(this.skills, titles);
  }

  /** Builds the search that is sent for these choices. It keeps the sort order of `held`, the previous search. */
  searchMap(tab: CandidateTab, held: Record<string, unknown> | null): Record<string, unknown> {
    const hasStatus = tab !== CandidateTabType.MATCHED_CANDIDATES;
    const [calls] = chosenIn(this.missed_call);
    const statuses = hasStatus ? chosenIn(this.candidateStatus) : [];
    const noStatus = tab === CandidateTabType.CONTACTED_CANDIDATES ? [] : null;
    const [youngest, oldest] = this.age;
    return {
      location_distance: this.location_filter.find(({ isSelected }) => isSelected)?.key ?? 0,
      has_resume: false,
      missed_call: hasStatus && calls ? calls === 'Yes' : null,
      skills: chosenIn(this.skills),
      gender: lowerCase(chosenIn(this.gender)),
      qualification: chosenIn(this.qualifications),
      english: chosenIn(this.english_required),
      experience_level: lowerCase(chosenIn(this.experience)),
      exclude_unlocked: chosenIn(this.exclude_unlocked)[0] === 'Yes',
      max_age: oldest === OLDEST ? null : String(oldest),
      min_age: youngest === YOUNGEST ? null : String(youngest),
      max_salary: null,
      min_salary: null,
      show_new: this.showNewCandidates,
      sort_new: held ? held.sort_new : false,
      sort_active: held ? held.sort_active : false,
      sort_location: held ? held.sort_location : false,
      sort_percentage_match: false,
      term: '',
      search_exclusion: [],
      candidate_status: statuses.length ? statuses : noStatus,
      exclude_unlocked_duration:
        this.hideUnlockedCandidatesDurationOptions.find(({ selected }) => selected)?.value || undefined,
    };
  }

  hideUnlockedSince(value: string): void {
    this.hideUnlockedCandidatesDurationOptions = this.hideUnlockedCandidatesDurationOptions.map((option) => ({
      ...option,
      selected: option.value === value,
    }));
  }

  /** Deselects everything. The list of skills stays. */
  resetFilterValues(): void {
    const { skills } = this;
    Object.assign(this, new CandidateFilters());
    for (const chip of skills) chip.isSelected = false;
    this.skills = skills;
  }
}
