import type { StackRoute } from '@/core/navigation/routeParams';

/** The page that follows the form, possibly by way of the additional-requirements page. */
export interface AfterForm {
  /** Null: back to the screen before the form. */
  className: StackRoute | null;
  pageParams?: object;
  /** The page becomes the only screen of the stack. */
  isReset?: boolean;
}
