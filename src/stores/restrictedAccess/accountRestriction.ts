import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getAccountStatus } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { forgetOnLogout } from '@/core/session/accountData';
import type { ModalContent } from '@/core/session/ModalContent';
import { getToken } from '@/core/session/sessionFacts';
import { sessionRestored } from '@/core/session/sessionRestore';
import { observeFields } from '@/core/stores/observeFields';
import { _rootStore } from '@/core/stores/rootStore';

/** What the sheet over all screens says while the marketplace restricts the account. */
class AccountRestriction {
  modalContent: ModalContent | null = null;

  constructor() {
    observeFields(this, { modalContent: observableRef });
    forgetOnLogout(() => this.show(null));
  }

  show(content: ModalContent | null): void {
    this.modalContent = content;
  }

  /** Asks the account service anew. Without an answer what is shown stays shown. */
  async refetchStatus(): Promise<void> {
    const token = getToken();
    const { status, data } = await callAPIs(getAccountStatus());
    if (status !== STATUS.SUCCESS || token !== getToken()) return;
    const content = data?.modal_content ?? null;
    this.show(content);
    // The sign-in has noted the restriction there, and while it stands the home sells nothing.
    if (!content) _rootStore.setRestrictUserModalContent(null);
  }

  /** The one check of a start, for an employer who is signed in. */
  async checkAtStart(): Promise<void> {
    await sessionRestored;
    if (getToken()) await this.refetchStatus();
  }
}

export const accountRestriction = new AccountRestriction();
