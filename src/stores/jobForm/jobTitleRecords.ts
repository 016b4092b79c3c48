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

/** A suggested job title. */
export interface JobTitleObject {
  name: string;
  value: string;
  jobCategories: JobCategory[];
  /** Whether this is the typed text itself, which is shown as "+ Add …". */
  isCustomTitle: boolean;
  appendOthersJobCategory: boolean;
}

/** A row of the list of departments and roles. Without `child`, it is the heading of its department. */
export interface RoleCategoryRow {
  parent: { name: string; value: string };
  child: RoleCategory | null;
}
