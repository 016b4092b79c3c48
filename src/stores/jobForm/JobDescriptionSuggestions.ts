import builtIn from './jobDescriptions.json';

/** The descriptions by title. In the file, titles with the same text share one key, separated by commas. */
const textsByTitle = Object.entries(builtIn.titles).flatMap(([titles, text]) =>
  titles.split(', ').map((title): [string, string] => [title, text]),
);

export interface ClearedDescriptions {
  job_titles?: string[] | null;
  job_sectors?: string[] | null;
}

/** Ready-made job descriptions, for the employer to check or change. */
class DescriptionSuggestions {
  readonly jobDescriptionEnglishSuggestionMap = new Map(textsByTitle);
  readonly jobDescriptionSectorMap = new Map(Object.entries(builtIn.sectors));
  /** All descriptions, also those that `clear` has removed. */
  readonly #texts = new Set([...Object.values(builtIn.titles), ...Object.values(builtIn.sectors)]);

  /** Returns the description for a title or, if there is none, for its sector. Titles are case-sensitive. */
  descriptionFor(title: string, industry: string): string {
    return (
      this.jobDescriptionEnglishSuggestionMap.get(title.trimEnd()) || this.jobDescriptionSectorMap.get(industry) || ''
    );
  }

  isReadyMade(description: string): boolean {
    return this.#texts.has(description);
  }

  /** Removes descriptions until the app is restarted. Throws if a value isn't a list. */
  clear({ job_titles, job_sectors }: ClearedDescriptions): void {
    job_sectors?.forEach((sector) => this.jobDescriptionSectorMap.set(sector, ''));
    job_titles?.forEach((title) => this.jobDescriptionEnglishSuggestionMap.set(title, ''));
  }
}

export const JobDescriptionSuggestions = new DescriptionSuggestions();
