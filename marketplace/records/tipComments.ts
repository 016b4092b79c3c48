/**
 * Plain record that ties a comment text to an employer and an element.
 */
export interface TipComment {
  employer_id: number;
  employer_name: string;
  action: string;
  element_id: string | number;
  comment_text: string;
  created_at: string;
}
