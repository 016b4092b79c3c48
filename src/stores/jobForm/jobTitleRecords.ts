export interface RoleCategory {
  name: string;
  value: string;
  /** The sector that the role belongs to. */
  industry: string;
}

/** A department. */
export interface JobCategory {
  name: string;
  value: string;
  roleCategories: RoleCategory[];
}

/** A title that is offered. */
export interface JobTitleObject {
  name: string;
  value: string;
  jobCategories: JobCategory[];
  /** Not among the known titles: it is offered with "+ Add". */
  isCustomTitle: boolean;
  appendOthersJobCategory: boolean;
}

/** A row of the list of departments and roles; without a child it heads its department. */
export interface RoleCategoryRow {
  parent: { name: string; value: string };
  child: RoleCategory | null;
}
