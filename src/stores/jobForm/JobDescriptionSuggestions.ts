import builtIn from './jobDescriptions.json';

/** Titles that share a text stand together in the file, with commas between them. */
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

  /** The title counts as it is written, but for blanks after it; without a text for it the sector's is taken. */
  descriptionFor(title: string, industry: string): string {
    return (
      this.jobDescriptionEnglishSuggestionMap.get(title.trimEnd()) || this.jobDescriptionSectorMap.get(industry) || ''
    );
  }

  /** Takes texts out until the app starts anew. Throws at what is no list. */
  clear({ job_titles, job_sectors }: ClearedDescriptions): void {
    job_sectors?.forEach((sector) => this.jobDescriptionSectorMap.set(sector, ''));
    job_titles?.forEach((title) => this.jobDescriptionEnglishSuggestionMap.set(title, ''));
  }
}

export const JobDescriptionSuggestions = new DescriptionSuggestions();
