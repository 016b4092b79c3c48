import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getTitles } from '@/api/endpoints/webConfig';
import { STATUS, success } from '@/core/ApiResult';
import { type Description, json, listOf } from '@/core/describe';
import { storageKeys } from '@/core/session/keys';
import { observeFields } from '@/core/stores/observeFields';
import { isObject } from '@/core/utility/values';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import { loadDaily } from './loadDaily';

/** Groups of chips. A group has the label of each chip by its key. For requirements, the key itself is the label. */
type ChipGroups = Record<string, Record<string, unknown> | null | false | ''>;

/** A job title with its sector, its groups of skills and requirements, and the skills that are added without asking. */
export type TitleRow = [
  title: string,
  sector: string,
  groups?: [skills?: ChipGroups | null, requirements?: ChipGroups | null] | null,
  autoApplied?: string[] | null,
];

const titleRow: Description<TitleRow> = (value) =>
  Array.isArray(value) && typeof value[0] === 'string' && typeof value[1] === 'string'
    ? (value as TitleRow)
    : undefined;

export const titleTable = listOf(titleRow);

const isTitle =
  (title: string) =>
  ([known]: TitleRow): boolean =>
    known.toLowerCase() === title.toLowerCase();

/** The marketplace's table of job titles. */
export class JobTitleSkillsMap {
  data: TitleRow[] = [];
  /** All titles, for suggestions. */
  jobTitles: string[] = [];
  /** Titles whose broken row was reported already. */
  readonly #reported = new Set<string>();
  #load: Promise<void> | undefined;

  constructor() {
    observeFields(this, { data: observableRef, jobTitles: observableRef });
  }

  /** Reads the table from the cache, even if it is outdated, or else downloads it. Changes nothing if both fail. */
  load(): Promise<void> {
    return (this.#load ??= this.#find().finally(() => {
      this.#load = undefined;
    }));
  }

  async #find(): Promise<void> {
    const { JOB_TITLE_LIST } = storageKeys;
    const kept = json(titleTable)(await storage.read(JOB_TITLE_LIST));
    const result = kept ? success(kept) : await loadDaily(JOB_TITLE_LIST, titleTable, () => callAPIs(getTitles()));
    if (result.status === STATUS.ERROR) return;
    this.data = result.data;
    this.getJobTitles();
  }

  getJobTitles(): void {
    this.jobTitles = this.data.map(([title]) => title);
  }

  getJobIndustryFromTitle(title: string): string | undefined {
    return this.data.find(isTitle(title))?.[1];
  }

  /** Collects the chips of all rows with this title, up to the first row without chips. */
  getSkillSetsFromTitle(title: string): ChipItem[] {
    const chips: ChipItem[] = [];
    for (const [, , groups] of this.data.filter(isTitle(title))) {
      const skills = groups?.[0];
      if (!skills) break;
      for (const group of Object.values(skills)) {
        for (const [key, label] of Object.entries(group || {})) {
          chips.push({ key, title: String(label), isSelected: false });
        }
      }
    }
    return chips;
  }

  getAutoAppliedSkills(title: string): { key: string }[] {
    const keys: string[] = [];
    for (const [, , , autoApplied] of this.data.filter(isTitle(title))) {
      if (!autoApplied) break;
      keys.push(...autoApplied);
    }
    return keys.map((key) => ({ key }));
  }

  /**
   * Returns the first group of requirements of each row with this title. Undefined if a row has no requirements: then
   * those of the sector are offered.
   */
  getRequiredSkillsFromTitle(title: string): ChipItem[] | undefined {
    const chips: ChipItem[] = [];
    for (const [, , groups] of this.data.filter(isTitle(title))) {
      const requirements = groups?.[1];
      if (!requirements) return undefined;
      const [first] = Object.values(requirements);
      if (isObject(first)) chips.push(...Object.keys(first).map((text) => ({ title: text, isSelected: false })));
      else if (first !== undefined && !this.#reported.has(title)) {
        this.#reported.add(title);
        captureException(`error in getRequiredSkillsFromTitle() for title ${title}`);
      }
    }
    return chips;
  }
}
