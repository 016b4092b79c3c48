import { observableRef } from 'mobx';
import type { ReactNode } from 'react';
import { AppConstants } from '@/core/AppConstants';
import type { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';

type ReasonMessage = string | (() => ReactNode);

/** Which dialogs of the home are open, and their contents. */
export class HomeDialogs {
  showActivateDeactivateAlert = false;
  showHideUnhideSheet = false;
  showHideJobAlert = false;
  /** Null until the first list has loaded. */
  showReasonDialog: boolean | null = null;
  showReasonTitle = '';
  showReasonMessage: ReasonMessage = '';
  showCorporateExipryDialog: boolean | null = null;
  /** The company name in the dialog about an expired plan. */
  company_name: string | undefined = undefined;
  /** The draft whose hiding has to be confirmed. It needs a plan. */
  choosePlanFriction: { jobTitle: string; draftId: number | '' } = { jobTitle: '', draftId: '' };
  showSupport = false;
  showRequestNotificationPermission = false;
  readonly #frame: BaseStore;

  constructor(frame: BaseStore) {
    this.#frame = frame;
    observeFields(this, { showReasonMessage: observableRef });
  }

  toggleActivateDeactivateAlert(isShown: boolean): void {
    this.showActivateDeactivateAlert = isShown;
  }

  toggleHideUnhideSheet(isShown: boolean): void {
    this.showHideUnhideSheet = isShown;
  }

  toggleHideAlert(isShown: boolean): void {
    this.showHideJobAlert = isShown;
  }

  toggleReasonDialog(isShown: boolean, title = '', message: ReasonMessage = ''): void {
    this.showReasonDialog = isShown;
    this.showReasonTitle = title;
    this.showReasonMessage = message;
  }

  showCorporateExpiry(companyName: string | undefined): void {
    this.showCorporateExipryDialog = true;
    this.company_name = companyName;
  }

  /** Blocks the screen while a job post is being changed. */
  toggleActivateDeactivateLoading(isLoading: boolean): void {
    this.#frame.isIntrusiveLoading = isLoading;
    this.#frame.loadingMessage = AppConstants.PLEASE_WAIT;
    this.showActivateDeactivateAlert = false;
  }
}
